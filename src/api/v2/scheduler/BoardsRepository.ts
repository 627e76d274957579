/*
 * Lists a brand's Pinterest boards and creates new ones, with both requests on the same path.
 */
import { Repository } from '@/api/Repository'
import type { PinterestBoard } from '@/services/scheduler/models'

const PATH = 'api/v2/scheduler/boards/pinterest'

class BoardsRepository extends Repository {
  retrieve(blogId: number) {
    return this.get<{ data: PinterestBoard[] | null }>(PATH, { params: { blogId } })
  }

  /**
   * Answers with the created board, so a caller can use it without listing again.
   */
  create(name: string, blogId: number) {
    return this.post<{ data: PinterestBoard }>(PATH, { name }, { params: { blogId } })
  }
}

export const boardsRepository = new BoardsRepository()
