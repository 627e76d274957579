/*
 * Checks that a writer resumed in a new session can tell from the service's posts whether the last
 * call got what it wanted. A case may seed a stored post, plans the service's answers, acts, and
 * then ends the session before asking.
 */
import { expect, it } from 'vitest'
import type { PlannedAnswer } from '../../../demo/plans.ts'
import { PostWriter } from '@/services/scheduler/PostWriter'
import { accountService } from '@/services/settings/account/AccountService'
import { statusManager } from '@/services/StatusManager'
import { aPost } from '@/test/builders'
import { useDemoService } from '@/test/service'
import { DATE, POSTS, seed, ZONE } from '@/test/stored-posts'

const service = useDemoService()
const NEW = aPost({ date: DATE, rawText: '#new' })
const CREATE = { method: 'POST', path: POSTS, cut: true }
/**
 * Saving reads the day once before it creates the post. The failure is meant for the second look,
 * which would otherwise reveal whether the post arrived.
 */
const NO_LOOK = { method: 'GET', path: POSTS, skip: 1, status: 500 }

it.each<[string, boolean, PlannedAnswer[], (writer: PostWriter) => unknown, boolean]>([
  ['a new post that never arrived', false, [CREATE, NO_LOOK], writer => writer.save(NEW), false],
  ['one that has', false, [{ ...CREATE, carriedOut: true }, NO_LOOK], writer => writer.save(NEW), true],
  ['an edit that never began', true, [], () => {}, false],
  [
    'an edit that has left two posts',
    true,
    [{ method: 'DELETE', path: `${POSTS}/*`, status: 500 }],
    writer => writer.save(NEW),
    true,
  ],
  ['a deleted post', true, [], writer => writer.delete(), true],
])(
  'knows after the end of the session whether the service has what it wanted: %s',
  async (_name, isStored, plans, act, is) => {
    await service.signIn('marta')
    await accountService.loadAccount()
    const writer = new PostWriter(101, ZONE, isStored ? await seed() : undefined)
    for (const plan of plans) await service.planAnswer(plan)
    // Some calls are bound to fail, and one case does nothing; what counts is the answer after the
    // new sign-in.
    await Promise.resolve(act(writer)).catch(() => undefined)
    statusManager.cleanStatusData()
    await service.signIn('marta')
    expect(await writer.resume().hasReachedGoal()).toBe(is)
  },
)
