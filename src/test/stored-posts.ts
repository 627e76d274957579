import { addDays } from 'date-fns'
import { notesRepository } from '@/api/v2/scheduler/NotesRepository'
import { postsRepository } from '@/api/v2/scheduler/PostsRepository'
import { mapScheduledPostToScheduledPostRaw } from '@/services/scheduler/scheduled-post.mapper'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { aPost } from '@/test/builders'
import { now } from '@/utils/date/date'

export const ZONE = 'Europe/Madrid'
export const POSTS = 'api/v2/scheduler/posts'
/** Beyond the posts that the service brings with it. */
export const DATE = addDays(now(ZONE), 400)
export const LATER = addDays(DATE, 2)

/** The posts that a test has made: their texts begin with "#". */
export async function stored(brandId = 101) {
  const days = await schedulerService.getScheduledPostsByDay({ start: DATE, end: LATER }, ZONE, brandId)
  return [...days.values()].flat().filter(({ rawText }) => rawText.startsWith('#'))
}

/** Each post as its text and the number of its notes. */
export const summary = async () =>
  (await stored()).map(({ rawText, notes }) => `${rawText} ${notes?.length}`).sort()

/** Stores a post with two notes in the café. */
export async function seed(fields?: Parameters<typeof aPost>[0]) {
  const raw = mapScheduledPostToScheduledPostRaw(aPost({ date: DATE, rawText: '#old', ...fields }))
  const id = (await postsRepository.create(raw, 101)).data.data.id!
  for (const note of ['Which photo?', 'The second']) await notesRepository.create(id, note, undefined, 101)
  return schedulerService.getScheduledPostById(id, ZONE)
}
