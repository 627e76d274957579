import type { HttpError, HttpResponse } from '@/api/http'
import { notesRepository } from '@/api/v2/scheduler/NotesRepository'
import { postsRepository } from '@/api/v2/scheduler/PostsRepository'
import { BaseService } from '@/services/BaseService'
import { mayHaveHappened, type ServiceError } from '@/services/errors/ServiceError'
import { mapDateToIso8601 } from '@/services/range/dateTimeInfo.mappers'
import type { ScheduledPost } from '@/services/scheduler/models'
import { isOnlyByHandOnInstagram, isPostEditable } from '@/services/scheduler/post.helpers'
import {
  mapScheduledPostRawToScheduledPost,
  mapScheduledPostToScheduledPostRaw,
} from '@/services/scheduler/scheduled-post.mapper'
import { schedulerService } from '@/services/scheduler/SchedulerService'
import { Visit } from '@/services/Visit'

/** The kind of error for a post that has gone out, or was removed by somebody else, since it was opened. */
export const NO_LONGER_EDITABLE = 'no-longer-editable'

type StoredPost = ScheduledPost & { id: number }

/** The post itself in its old and new forms, or its copies. Of each, one is to stay. */
type Family = 'versions' | 'copies'

/** A request to create a post that was, or may have been, carried out. */
interface Creation {
  family: Family
  post: ScheduledPost
  /** What was sent, to tell whether the user has changed anything since. */
  content: string
  /** What stood on that day before: an exact copy made earlier must not be taken for this post. */
  earlierIds: (number | undefined)[]
  /** Absent while nobody knows whether the post exists. */
  id?: number
  /** A call has come to its end since, and left nothing over. */
  settled?: boolean
}

/** What the service keeps as it was sent. It may move media to addresses of its own. */
const likenessOf = ({ date, status, rawText, firstComment, media, statusDetailByNetwork }: ScheduledPost) =>
  JSON.stringify([
    mapDateToIso8601(date),
    status.key === 'draft',
    rawText.trim(),
    firstComment?.trim() ?? '',
    media.length,
    [...statusDetailByNetwork.keys()].sort(),
  ])

const contentOf = (post: ScheduledPost) => JSON.stringify(mapScheduledPostToScheduledPostRaw(post))

function ignoreNotFound(failure: ServiceError) {
  if ((failure.error as HttpError | undefined)?.response?.status !== 404) throw failure
  return undefined
}

/**
 * Saves, copies and deletes for one opening of the editor. The service can't change a post and knows no key against
 * repeats: an edit is a new post, its notes, and the deletion of the old one. So every call first looks at what the
 * earlier ones have left there and does only what is missing, and nothing is deleted before its successor is whole.
 */
export class PostWriter extends BaseService {
  readonly logName = 'PostWriter'

  /** Whether the planner may be out of date. */
  hasChanges = false

  private readonly visit = new Visit()
  private readonly creations: Creation[] = []
  /** If they are gone, it's this one's own doing. */
  private readonly askedToDelete = new Set<number>()
  /** What the last call is to end with: this post in its family, or no post at all. */
  private goal?: { family: Family; post?: ScheduledPost }

  constructor(
    private readonly brandId: number,
    private readonly timezone: string,
    /** Absent for a new post. */
    private readonly original?: ScheduledPost,
  ) {
    super()
  }

  /** For a user who has signed in anew. What this one still has under way ends with the former session. */
  resume(): PostWriter {
    const writer = new PostWriter(this.brandId, this.timezone, this.original)
    writer.creations.push(...this.creations)
    for (const id of this.askedToDelete) writer.askedToDelete.add(id)
    return Object.assign(writer, { hasChanges: this.hasChanges, goal: this.goal })
  }

  /** Whether the service has what the last call wanted, whatever became of its answers. */
  async hasReachedGoal(): Promise<boolean> {
    if (!this.goal) return false
    const { family, post } = this.goal
    const posts = await this.look(family)
    return post ? posts.some(({ id }) => this.holds(id, post)) : !posts.length
  }

  /** When the posts are due that may stand beside the original, or beside what somebody else has made of it. */
  getUnsettledDates(): Date[] {
    return this.creations.filter(({ settled }) => !settled).map(({ post }) => post.date)
  }

  /** Ends with this post in place of the original. */
  save(post: ScheduledPost) {
    return this.write(post, 'versions')
  }

  /** Ends with this post beside the original, and with its notes. */
  duplicate(post: ScheduledPost) {
    return this.write(post, 'copies')
  }

  /** The original, and what an unfinished save has put beside it. */
  async delete() {
    this.goal = { family: 'versions' }
    const versions = await this.look('versions')
    await this.stopIfGoneOut('versions', versions)
    this.stopIfReplaced('versions', versions)
    await this.finish('versions', versions)
  }

  private async write(post: ScheduledPost, family: Family) {
    this.goal = { family, post }
    const [found, day] = await Promise.all([this.look(family), this.postsOnDayOf(post)])
    let others = found
    let kept = found.find(({ id }) => this.holds(id, post))
    if (!kept) {
      await this.stopIfGoneOut(family, found)
      this.stopIfReplaced(family, found)
      kept = await this.create({
        family,
        post,
        content: contentOf(post),
        earlierIds: day.map(({ id }) => id),
      })
      // While the service took its time, the old post may have gone out or a lost request have arrived.
      others = await this.look(family, kept.id)
      // It was there when this save began, and nobody here has asked to delete it: somebody else has changed the post,
      // and both versions would go out.
      if (this.isReplaced(family, others) && !this.isReplaced(family, found)) {
        await this.finish(family, [...others, kept], found)
        this.stop()
      }
    }
    const { id } = kept
    others = others.filter(other => other.id !== id)
    await this.stopIfGoneOut(family, others, kept)
    await this.copyNotes(family === 'copies' ? await this.read(this.idsOf('versions')) : others, kept)
    await this.finish(family, others)
  }

  /** Whether somebody else may have removed the original, or put a version of theirs in its place. */
  private isReplaced(family: Family, found: StoredPost[]) {
    const id = this.original?.id
    const isOurs = id === undefined || this.askedToDelete.has(id) || found.some(post => post.id === id)
    return family === 'versions' && !isOurs
  }

  /** Once this user has saved a version, that stays, and whoever sees two in the planner can choose. */
  private stopIfReplaced(family: Family, found: StoredPost[]) {
    if (!found.length && this.isReplaced(family, found)) this.stop()
  }

  private holds(id: number | undefined, post: ScheduledPost) {
    return id !== undefined && this.creations.some(each => each.id === id && each.content === contentOf(post))
  }

  private async create(creation: Creation): Promise<StoredPost> {
    const { family, post } = creation
    const raw = mapScheduledPostToScheduledPostRaw(post)
    this.hasChanges = true
    this.creations.push(creation)
    try {
      creation.id = (await this.send(() => postsRepository.create(raw, this.brandId))).data?.id ?? undefined
      if (creation.id === undefined) this.throwServiceError(new Error('The answer names no post'))
      return { ...post, id: creation.id, notes: [] }
    } catch (failure) {
      if (!mayHaveHappened(failure)) {
        this.creations.pop()
        throw failure
      }
      const found = await this.look(family).catch(() => [])
      const arrived = found.find(({ id }) => this.holds(id, post))
      if (!arrived) throw failure
      return arrived
    }
  }

  /** The family's posts as the service has them now, those whose creation got no answer included. */
  private async look(family: Family, exceptId?: number) {
    for (const creation of this.creations) {
      if (creation.family !== family || creation.id !== undefined) continue
      const taken = [this.original?.id, ...creation.earlierIds, ...this.creations.map(({ id }) => id)]
      const day = await this.postsOnDayOf(creation.post)
      creation.id = day.find(
        post => !taken.includes(post.id) && likenessOf(post) === likenessOf(creation.post),
      )?.id
    }
    return this.read(this.idsOf(family).filter(id => id !== exceptId))
  }

  private idsOf(family: Family) {
    const created = this.creations.filter(creation => creation.family === family)
    return [family === 'versions' ? this.original : undefined, ...created].flatMap(each => each?.id ?? [])
  }

  /** Those that still exist. */
  private async read(ids: number[]): Promise<StoredPost[]> {
    const posts = ids.map(async id => {
      const answer = await this.send(() => postsRepository.find(id, this.brandId)).catch(ignoreNotFound)
      return answer?.data ? [{ ...mapScheduledPostRawToScheduledPost(answer.data, this.timezone), id }] : []
    })
    return (await Promise.all(posts)).flat()
  }

  private async postsOnDayOf({ date }: ScheduledPost) {
    const days = await schedulerService.getScheduledPostsByDay(
      { start: date, end: date },
      this.timezone,
      this.brandId,
    )
    return [...days.values()].flat()
  }

  /**
   * Once one of them has gone out, any other would say the same in public a second time. Of one that is published by
   * hand only a reminder has: it can still be deleted.
   */
  private async stopIfGoneOut(family: Family, posts: StoredPost[], successor?: StoredPost) {
    const isDeletion = !this.goal?.post
    const isWaiting = (post: StoredPost) =>
      isPostEditable(this.timezone, post) ||
      (isDeletion && isOnlyByHandOnInstagram(post.statusDetailByNetwork.keys(), post))
    if (posts.every(isWaiting)) return
    await this.finish(family, [...posts, ...(successor ? [successor] : [])].filter(isWaiting), posts)
    this.stop()
  }

  private stop(): never {
    this.hasChanges = true
    throw { kind: NO_LONGER_EDITABLE } satisfies ServiceError
  }

  private async copyNotes(sources: StoredPost[], target: StoredPost) {
    const source = sources.find(({ notes }) => notes?.length)
    const oldest = source?.notes?.at(-1)
    if (!source || !oldest) return
    if (!target.notes?.length) {
      await this.send(() => notesRepository.create(target.id, oldest.content, source.id, this.brandId))
    }
    await this.send(() => notesRepository.markAsRead(target.id, this.brandId))
  }

  /**
   * Deletes the surplus. Whoever stops after it names what was `found`, the original included: the user then hears of
   * its end at once, and nothing is left to check in the planner.
   */
  private async finish(family: Family, surplus: StoredPost[], found: StoredPost[] = []) {
    for (const { id } of surplus) {
      this.hasChanges = true
      this.askedToDelete.add(id)
      this.visit.check()
      await this.callOnce<unknown>(
        () => postsRepository.destroy(id, this.brandId),
        async () => !(await this.read([id])).length,
      )
        .catch(this.throwServiceError)
        .catch(failure => {
          ignoreNotFound(failure as ServiceError)
          // A browser itself repeats a request whose connection broke, and the second one finds nothing. But somebody
          // else may have been faster, too.
          this.askedToDelete.delete(id)
        })
    }
    const settled = !this.isReplaced(family, found)
    for (const creation of this.creations) if (creation.family === family) creation.settled = settled
  }

  private async send<T>(request: () => Promise<HttpResponse<T>>): Promise<T> {
    this.visit.check()
    return this.call(request).catch(this.throwServiceError)
  }
}
