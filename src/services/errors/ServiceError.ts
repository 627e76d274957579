import { API_TIMEOUT_MESSAGE, API_UPLOAD_TIMEOUT_MESSAGE, type HttpError } from '@/api/http'

/** What services throw: the kind of a failure, and the failure behind it. */
export interface ServiceError {
  kind: string
  error?: unknown
}

const TIMEOUT_MESSAGES: unknown[] = [API_TIMEOUT_MESSAGE, API_UPLOAD_TIMEOUT_MESSAGE]

export const isTimeout = (requestFailure: unknown) =>
  TIMEOUT_MESSAGES.includes((requestFailure as { message?: unknown } | undefined)?.message)

/** Whether the connection broke, was too slow for an answer, or ended at somebody else's web page. */
export const isUnanswered = (requestFailure: unknown) =>
  !(requestFailure as { response?: unknown } | undefined)?.response

/**
 * Whether a failed request may have been carried out all the same: it got no answer, or a server's error. Also takes
 * what a service made of the failure.
 */
export function mayHaveHappened(failure: unknown): boolean {
  const { error, response } = (failure ?? {}) as Partial<ServiceError & HttpError>
  if (error) return mayHaveHappened(error)
  return !response || response.status >= 500
}
