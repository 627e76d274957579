/*
 * Describes a Facebook group by its members and the posts of one feed. The timelines and the list
 * of posts draw on that same feed, so the two agree.
 */
import { daysBetween, shiftDay } from '../../../series.ts'
import { stock } from '../measures.ts'
import type { Network } from '../network.ts'
import { instantOf, measuresOf, postsOf } from '../posts.ts'
import type { Feed } from '../posts.ts'

const groupPosts: Feed = {
  name: 'facebook/group',
  captions: 'members',
  every: 1,
  counts: [1, 1, 1, 1, 0],
  types: ['photo', 'photo', 'status', 'link', 'video'],
  reach: 520,
  rates: { likes: 0.06, comments: 0.025 },
}

const posts = measuresOf(groupPosts)
/**
 * `level` answers for the membership and `gained` for the requests to join, so both follow from
 * one series.
 */
const members = stock('fbGroupMembers', 1800)

/**
 * Shares its key with the page, but has no tables for the newer API, whose search passes it over.
 * The older API finds it by its metric names, which differ from the page's.
 */
export const facebookGroup: Network = {
  key: 'facebook',
  connections: ['facebookGroupId'],
  timelines: {
    fb_group_members: members.level,
    fb_group_members_req: members.gained,
    fbGroupsPosts: posts.count,
    fbGroupsInteractions: posts.interactions,
    fbGroupsReactions: posts.likes,
    fbGroupsComments: posts.comments,
    // The app shows its last value, so each day tells of the 30 that end with it.
    fbGroupsEngagement: (account, [day]) => posts.engagement(account, daysBetween(shiftDay(day!, -29), day!)),
  },
  answers: {
    'fbgroup/posts': (account, days) =>
      postsOf(account, groupPosts, days).map(post => ({
        postId: `${account.id}_${post.id}`,
        blogId: account.brand.id,
        link: `https://www.facebook.com/groups/${account.id}/posts/${post.id}`,
        type: post.type,
        created: instantOf(account, post),
        picture: post.type === 'status' ? null : post.picture,
        text: post.text,
        reactions: post.likes,
        comments: post.comments,
        engagement: post.engagement,
      })),
  },
}
