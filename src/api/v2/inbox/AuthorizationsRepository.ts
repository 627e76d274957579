/*
 * Asks whether a brand's account at a provider may use one part of the inbox.
 */
import { Repository } from '@/api/Repository'

/**
 * These values go into the URL as they stand: 'post-comments' gives
 * `api/v2/inbox/post-comments/authorizations`. Renaming one changes the endpoint.
 */
export type AuthorizationType = 'conversations' | 'post-comments'

export interface InboxAuthorization {
  missingScopes?: string[]
  allowAccessToMessages?: boolean
}

class AuthorizationsRepository extends Repository {
  search(provider: string, type: AuthorizationType, blogId: number) {
    return this.get<{ data?: InboxAuthorization }>(`api/v2/inbox/${type}/authorizations`, {
      params: { provider, blogId },
    })
  }
}

export const authorizationsRepository = new AuthorizationsRepository()
