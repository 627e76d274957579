const MEGABYTE = 1024 * 1024

const documentTypes: readonly string[] = [
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  'application/vnd.ms-powerpoint',
  'application/vnd.openxmlformats-officedocument.presentationml.presentation',
]

/** Limits that are the same in every build. Sizes are in bytes. */
export const appSettings = {
  common: {
    /** The documents that a post can carry. */
    mimes: { document: documentTypes },
    maxSizes: { document: 100 * MEGABYTE, gallery: 500 * MEGABYTE },
    /** The service takes no larger request: a larger file goes up in pieces. */
    upload: { request: 95 * MEGABYTE, piece: 50 * MEGABYTE },
  },
  /** A larger cover picture is made smaller before it's sent. */
  planner: { maxImageSize: 8 * MEGABYTE },
} as const
