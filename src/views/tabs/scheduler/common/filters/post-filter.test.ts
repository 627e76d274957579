/*
 * Runs stored filter keys through toPostFilter and filterPosts together and compares the ids of
 * the posts that remain.
 */
import { expect, it } from 'vitest'
import { DRAFT, PENDING, PUBLISHING } from '@/services/scheduler/models'
import type { NetworkKey } from '@/services/settings/brand/models'
import { aPost } from '@/test/builders'
import { filterPosts, toPostFilter } from './post-filter'

const posts = [
  aPost({ id: 1, networks: ['facebook', 'instagram'], status: PENDING }),
  aPost({ id: 2, networks: ['facebook'], status: PUBLISHING }),
  aPost({ id: 3, networks: ['instagram'], status: DRAFT }),
]

// In the last row both keys are dropped, which leaves two empty lists, and those let all three
// posts through. In the third, post 3 fits the network but is a draft.
it.each<[string, NetworkKey[], string[], number[]]>([
  ['one network of a post is enough', ['instagram'], [], [1, 3]],
  ['publishing counts as published', [], ['published'], [2]],
  ['network and status must both fit', ['instagram'], ['pending', 'error'], [1]],
  ['keys that are not offered hide nothing', ['twitch'], ['archived'], [1, 2, 3]],
])('%s', (_case, networks, statuses, ids) => {
  expect(filterPosts(posts, toPostFilter({ networks, statuses })).map(({ id }) => id)).toEqual(ids)
})
