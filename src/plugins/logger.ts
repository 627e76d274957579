import { isDevelopmentMode } from '@/utils/development'
import { describeRequest, type RequestDescription } from '@/utils/requests'

const LEVELS = ['error', 'warn', 'info', 'debug'] as const
export type LogLevel = (typeof LEVELS)[number]
export type Logger = Record<LogLevel, (...message: unknown[]) => void>

const LOG_SETTINGS = { level: 'log', format: 'log_format', color: 'log_color', align: 'log_align' }

const COLORS: Record<LogLevel, string> = { error: '#d33', warn: '#b80', info: '#27c', debug: '#888' }

/** A request's failure holds the whole request, its credentials included: only its description is printed. */
function printable(value: unknown): unknown {
  if (!value || typeof value !== 'object') return value
  if ('kind' in value && 'error' in value) return { kind: value.kind, error: printable(value.error) }
  if (!('config' in value)) return value
  const { message, config, response } = value as {
    message?: string
    config?: RequestDescription
    response?: { status?: number }
  }
  return [message, response?.status, config && describeRequest(config)].filter(Boolean).join(' ')
}

function log(name: string, level: LogLevel, message: unknown[]) {
  const setting = (key: string) => localStorage.getItem(key) ?? ''
  if (LEVELS.indexOf(level) > LEVELS.indexOf((setting(LOG_SETTINGS.level) || 'warn') as LogLevel)) return

  const now = new Date()
  // By hand: the platform's formatting costs a start more time than all its log lines together.
  const local = new Date(now.getTime() - now.getTimezoneOffset() * 60_000).toISOString()
  const aligned = setting(LOG_SETTINGS.align) !== 'off'
  const fields: Record<string, string> = {
    date: local.slice(0, 10),
    time: local.slice(11, 19),
    lvl: aligned ? level.padEnd(5) : level,
    name,
    perf: `+${Math.round(performance.now())}ms`,
  }
  const format = setting(LOG_SETTINGS.format) || '{lvl}{name}{message}'
  const [before = '', after = ''] = format.split('{message}')
  const text = (part: string) =>
    [...part.matchAll(/\{(\w+)\}/g)].map(([, field]) => fields[field ?? ''] ?? '').join(' ')
  const head =
    setting(LOG_SETTINGS.color) === 'on' ? [`%c${text(before)}`, `color: ${COLORS[level]}`] : [text(before)]
  // eslint-disable-next-line no-console -- the one place that writes to it
  console[level](...head, ...message.map(printable), text(after))
}

/** A named logger, one per module or class. */
export function getLogger(name: string): Logger {
  const at =
    (level: LogLevel) =>
    (...message: unknown[]) =>
      log(name, level, message)
  return { error: at('error'), warn: at('warn'), info: at('info'), debug: at('debug') }
}

/** The settings lie in the web view's storage, where a developer can change them while the app runs. */
export function configureLogger(isPhone: boolean) {
  const level = isDevelopmentMode() ? 'debug' : 'info'
  localStorage.setItem(LOG_SETTINGS.level, level)
  localStorage.setItem(LOG_SETTINGS.format, '{date}{time}{lvl}{name}{message}{perf}')
  localStorage.setItem(LOG_SETTINGS.color, isPhone ? 'off' : 'on')
  if (isPhone) localStorage.setItem(LOG_SETTINGS.align, 'off')
  setTimeout(() => getLogger('main').info(`Logger configured and ready, logLevel = ${level}`), 1000)
}
