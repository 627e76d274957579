/*
 * Serves a fixed list of marketing notices, one at a time by number, to a signed-in user. The
 * chosen notice is merged with delivery fields that name the user as its recipient, and then
 * passes through `withAddresses`.
 */
import { Hono } from 'hono'
import { refuse, signedIn } from '../access.ts'
import type { DemoEnv } from '../access.ts'
import { withAddresses } from '../addresses.ts'
import { storedPicture } from './media/names.ts'

/**
 * Notices 1, 3 and 5 are built on this one, so a change here reaches all three.
 */
const bestHours = {
  Campaign: 'best-hours',
  Term: 'planner',
  Title: 'Post when your followers are looking',
  Image: storedPicture({ motif: 'latte', variant: 4, shape: 'wide' }),
  Text: '<p>The planner shades every hour by how many of your followers are online.</p><ul><li><b>Darker</b> means more people</li><li>Tap an hour to plan a post for it</li></ul>',
  CTAText: 'Open the planner',
  CTAAction: '/tabs/scheduler',
  CTAActionType: 'inApp',
}

/** What the back office has written, numbered from 1. */
const notices = [
  bestHours,
  {
    Campaign: 'autumn-study',
    Term: 'reels',
    Title: 'What works on Instagram this year',
    Text: '<p>We looked at a million posts. Reels <i>still</i> reach twice as many people as pictures.</p>',
    CTAText: 'Read the study',
    CTAAction: 'https://www.quorvella.example/study',
    CTAActionType: 'externalUrl',
  },
  // A signed-in user is never let out of the tabs.
  { ...bestHours, CTAText: 'Register', CTAAction: '/register' },
  { Title: 'Happy holidays from all of us' },
  { ...bestHours, CTAActionType: 'survey' },
]

export const marketing = new Hono<DemoEnv>()

marketing.get('/api/v2/backoffice/marketing-notifications/:id', signedIn, c => {
  const id = Number(c.req.param('id'))
  const notice = notices[id - 1]
  // Number 1 is index 0. For 0, a number past the end or text that is no number the lookup yields
  // undefined, which ends here.
  if (!notice) return refuse(c, 404, 'There is no such notification')
  const sent = { id, status: 'SENT', Language: 'en', userIds: [c.var.person.id] }
  return c.json({ data: withAddresses(c, { ...sent, ...notice }) })
})
