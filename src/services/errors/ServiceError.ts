/** What services throw: the kind of a failure, and the failure behind it. */
export interface ServiceError {
  kind: string
  error?: unknown
}
