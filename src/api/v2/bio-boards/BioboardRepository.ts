/*
 * Lists a brand's bio boards; `data` may be missing or null, so callers need a fallback before
 * they iterate.
 */
import { Repository } from '@/api/Repository'

export interface Bioboard {
  id: string
  name?: string | null
}

class BioboardRepository extends Repository {
  retrieve(blogId: number) {
    return this.get<{ data?: Bioboard[] | null }>('api/v2/bio-boards/links', { params: { blogId } })
  }
}

export const bioboardRepository = new BioboardRepository()
