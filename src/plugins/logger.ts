import { isDevelopmentMode } from '@/utils/development'
import { describeRequest, masked, type RequestDescription } from '@/utils/requests'

const LEVELS = ['error', 'warn', 'info', 'debug'] as const
export type LogLevel = (typeof LEVELS)[number]
export type Logger = Record<LogLevel, (...message: unknown[]) => void>

const LOG_SETTINGS = { level: 'log', format: 'log_format', color: 'log_color', align: 'log_align' }

const COLORS: Record<LogLevel, string> = { error: '#d33', warn: '#b80', info: '#27c', debug: '#888' }

/** Records may refer to each other in a circle. */
const DEEPEST = 6

interface RequestFailure {
  message?: string
  config?: RequestDescription
  response?: { status?: number }
}

/**
 * A request's failure holds the whole request, its credentials included: only its description is printed, also
 * where it lies within a record or another error.
 */
function printable(value: unknown, depth = 0): unknown {
  if (!value || typeof value !== 'object') return value
  if (depth > DEEPEST) return '…'
  const inner = (part: unknown) => printable(part, depth + 1)
  if ('config' in value) {
    const { message, config, response } = value as RequestFailure
    return [message, response?.status, config && describeRequest(config)].filter(Boolean).join(' ')
  }
  if (Array.isArray(value)) return value.map(inner)
  if (value instanceof AggregateError) return [String(value), ...value.errors.map(inner)]
  if (value instanceof Error) return value.cause ? [value.stack, inner(value.cause)] : value
  if (Object.getPrototypeOf(value) !== Object.prototype) return value
  return Object.fromEntries(Object.entries(value).map(([name, part]) => [name, inner(masked(name, part))]))
}

function setting(key: string) {
  try {
    return localStorage.getItem(key) ?? ''
  } catch {
    // Forbidden by the browser, which the page tells the user.
    return ''
  }
}

function log(name: string, level: LogLevel, message: unknown[]) {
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
  console[level](...head, ...message.map(part => printable(part)), text(after))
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
