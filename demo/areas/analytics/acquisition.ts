/** Who began and who ceased to follow a brand on X, as many as its timelines count, and whom the brand follows. */
import { Hono } from 'hono'
import { onBrand } from '../../access.ts'
import type { DemoEnv } from '../../access.ts'
import { withAddresses } from '../../addresses.ts'
import { fraction, hash } from '../../hash.ts'
import { dayNumber, shiftDay } from '../../series.ts'
import { perWorld } from '../../world.ts'
import { knownDays } from './accounts.ts'
import type { Account } from './accounts.ts'
import { twitter, twitterFollowers } from './networks/twitter.ts'
import { instantOf } from './posts.ts'
import { accountOn, rangeOf, reject, viewer } from './requests.ts'

// prettier-ignore
const FIRST_NAMES = ['Lucia', 'Mateo', 'Carmen', 'Hugo', 'Irene', 'Pablo', 'Noa', 'Diego', 'Alba', 'Tom', 'Sara', 'Bruno', 'Chloe', 'Marcos', 'Aisha', 'Leo', 'Elena', 'Jonas', 'Paula', 'Samir', 'Vera', 'Nico', 'Hana']
// prettier-ignore
const LAST_NAMES = ['Ortega', 'Vidal', 'Navarro', 'Serrano', 'Molina', 'Castro', 'Rubio', 'Blanco', 'Walsh', 'Prieto', 'Moreau', 'Santos', 'Herrera', 'Keller', 'Lozano', 'Pardo', 'Haddad', 'Soler', 'Conti']

/** Every other one who leaves came so many days before, and so stands in both lists. */
const SHORT_STAY = 9

/** Whom a brand has followed or unfollowed, by its id and theirs. */
const changesOf = perWorld(() => new Map<string, boolean>())

const countOn = (account: Account, change: 'gained' | 'lost', day: string) =>
  twitterFollowers[change](account, [day])!

/** The one who came as that day's `number`. */
function personOf({ seed }: Account, day: string, number: number) {
  const key = `${seed}/${day}/${number}`
  // Names come in turn, and the handle tells apart two who bear the same.
  const turn = seed + dayNumber(day) * 41 + number
  const first = FIRST_NAMES[turn % FIRST_NAMES.length]!
  const last = LAST_NAMES[turn % LAST_NAMES.length]!
  const year = 70 + (turn % 29)
  const handles = [
    `${first}_${last}`,
    `${first[0]}${last}${year}`,
    first + last,
    `${last}_${first}`,
    `${first}${last[0]}${year}`,
  ]
  const screenName = handles[turn % handles.length]!.toLowerCase()
  return {
    twitterId: `1${String(hash(key)).padStart(10, '0')}${dayNumber(day)}${String(number).padStart(3, '0')}`,
    fullName: `${first} ${last}`,
    screenName,
    picture: `/demo/pictures/person/${first}-${last}.svg`.toLowerCase(),
    url: `https://x.com/${screenName}`,
    followers: Math.round(25 * 800 ** (fraction(`followers/${key}`) ** 1.6)),
    isBlocked: false,
    isFollowedByMe: fraction(`followed/${key}`) < 0.25,
  }
}

/** Whether the one who came as that day's `number` is among those who leave after a short stay. */
function staysShort(account: Account, day: string, number: number) {
  const lastDay = shiftDay(day, SHORT_STAY)
  return (
    number % 2 === 1 &&
    lastDay <= account.today &&
    number < Math.min(countOn(account, 'gained', day), countOn(account, 'lost', lastDay))
  )
}

function follower(account: Account, day: string, number: number) {
  return { ...personOf(account, day, number), isFollowingMe: !staysShort(account, day, number) }
}

function leaver(account: Account, day: string, number: number) {
  const lately = shiftDay(day, -SHORT_STAY)
  const firstDay = staysShort(account, lately, number) ? lately : shiftDay(day, -3 * 365)
  return { ...personOf(account, firstDay, number), isFollowingMe: false }
}

/** What the first events of a list lack when a careless network sends them. */
const GAPS = [{ screenName: null }, { twitterId: null }, { picture: null, followers: null, fullName: null }]

export const acquisition = new Hono<DemoEnv>().basePath('/api/stats')

for (const [path, change, who] of [
  ['follows', 'gained', follower],
  ['unfollows', 'lost', leaver],
] as const) {
  acquisition.get(`/twEvents/${path}`, viewer, c => {
    const account = accountOn(c, twitter)
    const [page, size] = [Number(c.req.query('page')), Number(c.req.query('pagesize'))]
    if (![page, size].every(each => Number.isInteger(each) && each > 0)) {
      reject(c, 400, 'page and pagesize must be 1 or more')
    }
    const events = knownDays(account, rangeOf(c, 'days'))
      .flatMap(day => Array.from({ length: countOn(account, change, day) }, (_, number) => ({ day, number })))
      .reverse()
      .slice((page - 1) * size, page * size)
      .map(({ day, number }, index) => {
        const person = who(account, day, number)
        const changed = changesOf(c.var.world).get(`${account.brand.id}/${person.twitterId}`)
        return {
          ...person,
          date: instantOf(account, { day, minute: 0 }),
          isFollowedByMe: changed ?? person.isFollowedByMe,
          ...(account.brand.oddRecords && page === 1 && GAPS[index]),
        }
      })
    return c.json(withAddresses(c, events))
  })
}

// Following is done in the brand's name, so it takes the right to speak for it.
for (const action of ['follow', 'unfollow']) {
  acquisition.get(`/twitter/${action}`, onBrand('publishPosts'), c => {
    const { brand } = accountOn(c, twitter)
    const { userid = '', screenname } = c.req.query()
    if (!/^\d+$/.test(userid) || !screenname) reject(c, 400, 'userid and screenname must name an account')
    changesOf(c.var.world).set(`${brand.id}/${userid}`, action === 'follow')
    return c.json(true)
  })
}
