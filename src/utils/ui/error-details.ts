/*
 * Turns a failure into lines of text for support and ends them with the state of the connection.
 * The message, gathered messages, request and server's explanation are taken in that order, each
 * only if present; a failure with none of them is written out as masked JSON. Connectivity is
 * worked out afresh on each call, first from the device and then through the diagnosis service, so
 * the result has to be awaited.
 */
import type { HttpErrorBody } from '@/api/http'
import { getNetworkStatus } from '@/platform/network'
import { t } from '@/plugins/i18n'
import { diagnosisService } from '@/services/diagnosis/DiagnosisService'
import type { ServiceError } from '@/services/errors/ServiceError'
import { buildSettings } from '@/settings/build'
import { type RequestDescription, requestLines } from '@/utils/requests'
import { toSafeJson } from '@/utils/safe-json'

/** Whatever was thrown: each part only where the failure has it. */
interface RawFailure {
  message?: string
  /** Of several failures gathered into one. */
  errors?: { message?: string }[]
  config?: RequestDescription
  response?: { data?: HttpErrorBody | string | null }
}

/**
 * Sets a blank line before a text, and adds nothing at all for a missing one, so no gaps pile up.
 */
const afterBlank = (line?: string) => (line ? ['', line] : [])

function explanationLines(body?: HttpErrorBody | string | null): string[] {
  if (!body || typeof body === 'string') return []
  const { title, detail } = body
  // A detail that is a record instead of text goes on to be listed below, one line for each
  // member.
  if (!detail || typeof detail === 'string') return [...afterBlank(title), ...afterBlank(detail)]
  const entries = Object.entries(detail as Record<string, unknown>)
  const text = (value: unknown) => (typeof value === 'string' ? value : JSON.stringify(value))
  return [...afterBlank(title), '', ...entries.map(([name, value]) => `${name}: ${text(value)}`)]
}

function failureLines(failure: unknown): string[] {
  // Anything can be thrown, even null, and destructuring null would itself throw; hence the empty
  // object.
  const { message, errors, config, response } = (failure ?? {}) as RawFailure
  const lines = [
    ...afterBlank(message),
    ...(Array.isArray(errors) ? errors.flatMap(gathered => afterBlank(gathered?.message)) : []),
    ...(config ? requestLines(config) : []),
    ...explanationLines(response?.data),
  ]
  return lines.length ? lines : ['', toSafeJson(failure)]
}

/** Where the device doesn't tell, the diagnosis still does. */
const UNKNOWN_NETWORK = { connected: true, connectionType: 'unknown' }

async function connectivity(): Promise<string> {
  // A failing status query must not cost the user the whole report, so it falls back to a value
  // that lets the diagnosis go ahead.
  const { connected, connectionType } = await getNetworkStatus().catch(() => UNKNOWN_NETWORK)
  // Without a connection the diagnosis is skipped.
  if (!connected) return t('errors.connection.internet.notConnected')
  switch ((await diagnosisService.checkConnectionWithQuorvella()).status) {
    case 'connection-available':
      return connectionType === 'unknown'
        ? t('errors.connection.internet.connectedSomehow')
        : t('errors.connection.internet.connected', { type: connectionType })
    case 'quorvella-blocked': {
      // The text asks the user to let all of the service's hosts through.
      const domain = new URL(buildSettings.serviceOrigin).hostname.split('.').slice(-2).join('.')
      // Keeps the last two labels of the host name: a.b.c becomes b.c.
      return t('errors.connection.internet.connectionToQuorvellaBlocked', { domain })
    }
    case 'connection-blocked':
      return t('errors.connection.internet.connectionBlocked')
  }
}

/** What support needs to know of a failure, line by line, without credentials. */
export async function getStringifiedError(error?: ServiceError): Promise<string[]> {
  // Called without an error, it still reports the connectivity.
  return [...failureLines(error?.error), '', await connectivity()]
}
