/*
 * Adds notes to a scheduled post and marks its notes as read.
 */
import { Repository } from '@/api/Repository'

class NotesRepository extends Repository {
  /** With `sourcePostId` the service carries over all notes of that post. */
  create(postId: number, content: string, sourcePostId: number | undefined, blogId: number) {
    return this.post(
      `api/v2/scheduler/posts/${postId}/notes`,
      { content },
      { params: { sourcePostId, blogId } },
    )
  }

  /**
   * Covers the post as a whole, as no note id is sent. The explicit undefined fills the body's
   * place, so that the params stay the third argument.
   */
  markAsRead(postId: number, blogId: number) {
    return this.put(`api/v2/scheduler/posts/${postId}/notes/status`, undefined, { params: { blogId } })
  }
}

export const notesRepository = new NotesRepository()
