/*
 * Obtains user tokens by password, by one-time code or with neither. The three calls share an
 * answer in which `data` may be missing, so callers must check it before they read the token.
 */
import { Repository } from '@/api/Repository'
import { basicAuthorization } from '@/utils/basic-authorization'

type TokenType = 'PRIVATE' | 'MAIL' | 'PUBLIC'

export interface UserTokenRaw {
  userId: number
  token: string
}

interface TokenAnswer {
  data?: UserTokenRaw
}

class UserTokensRepository extends Repository {
  /**
   * The credentials go in the header and stay out of the URL; the query carries the code
   * challenge.
   */
  search(username: string, password: string, codeChallenge: string) {
    return this.get<TokenAnswer>('api/v2/settings/users/tokens', {
      headers: { Authorization: basicAuthorization(username, password) },
      params: { code_challenge: codeChallenge, type: 'PRIVATE' },
    })
  }

  /**
   * Sends the verifier rather than a challenge, and `tuuid` along with the one-time code.
   */
  searchTotp(tuuid: string, otp: string, verifier: string) {
    return this.get<TokenAnswer>('api/v2/settings/users/totp/tokens', {
      params: { type: 'PRIVATE', tuuid, otp, verifier },
    })
  }

  /**
   * Same path as `search`, but without credentials or challenge of its own.
   */
  retrievePublicToken(type: TokenType = 'PUBLIC') {
    return this.get<TokenAnswer>('api/v2/settings/users/tokens', { params: { type } })
  }
}

export const userTokensRepository = new UserTokensRepository()
