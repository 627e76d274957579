/*
 * Throws file failures in one shape, a kind from a fixed set with the failure behind it.
 */
import type { ServiceError } from '@/services/errors/ServiceError'

export type FileAccessErrorKind =
  | 'access-denied'
  | 'cannot-read-file'
  | 'no-url-available'
  | 'not-supported'
  | 'cannot-process-file'
  | 'cannot-process-size-file'
  | 'timeout'
  | 'cannot-download'
  | 'cannot-read'
  | 'cannot-write'
  | 'unknown'

/** What picks and downloads throw. */
export interface FileAccessError extends ServiceError {
  kind: FileAccessErrorKind
}

/**
 * What is thrown is a plain object, not an Error, so it has no stack and `instanceof Error`
 * doesn't recognise it.
 */
export function throwFileAccessError(kind: FileAccessErrorKind, error?: unknown): never {
  throw { kind, error } satisfies FileAccessError
}
