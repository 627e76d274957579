import { type Page, usePaging } from '@/utils/ui/usePaging'

export interface FoundMedium {
  preview: string
  /** The medium itself, which the post gets. */
  address?: string
}

/** Pages of pictures for a search whose failures raise no alert: one would interrupt the typing. */
export const useMediaSearch = (
  loadPage: (cursor?: number) => Promise<Page<FoundMedium, number>>,
  asked: () => unknown,
) => usePaging(loadPage, { sources: [asked], onError: () => undefined })
