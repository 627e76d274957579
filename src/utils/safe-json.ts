import { describeRequest, masked, type RequestDescription } from '@/utils/requests'

interface Failure {
  message?: string
  config?: RequestDescription
  status?: number
  data?: unknown
  /** Of several failures gathered into one. */
  errors?: unknown
  response?: { status?: number; data?: unknown }
}

/** A request's failure or answer also holds its headers and body; a plain error would turn into "{}". */
function withoutSecrets(this: Record<string, unknown>, name: string, value: unknown): unknown {
  const original = this[name]
  const isFailure =
    original instanceof Error || (!!original && typeof original === 'object' && 'config' in original)
  if (!isFailure) return masked(name, value)
  const { message, config, status, data, errors, response } = original as Failure
  return {
    message,
    request: config && describeRequest(config),
    status: response?.status ?? status,
    data: response?.data ?? data,
    errors,
  }
}

/** Any value as text that may be shown, copied or sent away. Nothing gives the empty text. */
export const toSafeJson = (value: unknown): string => JSON.stringify(value, withoutSecrets) ?? ''
