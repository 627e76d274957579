/*
 * Runs both notice builders against the demo service, with a sign-in before each test. The
 * publication cases vary the post id, version and media: some end in what the push itself says,
 * one in a post planned for the scheduler, and the malformed ones in a rejection. The marketing
 * cases look notices up by id and check which of the two button fields gets filled.
 */
import { beforeEach, expect, it } from 'vitest'
import { useDemoService } from '@/test/service'
import { getMarketingNotice, getPublicationNotice } from './push-payload'

const service = useDemoService()
beforeEach(() => service.signIn('marta'))

const sent = { qvText: 'As sent', qvMedia: '["https://a.test/1.jpg"]', igType: 'REEL' }

// Four ways to end up without a fetch. Version 1 is below 2, "two" becomes NaN, which is not >= 2
// either, and the last two name no post. Media that are missing or the JSON text null give an
// empty list.
it.each([
  ['an old version', { ...sent, qvPostId: '7', qvPushVersion: '1' }, ['https://a.test/1.jpg']],
  ['no readable version', { ...sent, qvPostId: '7', qvPushVersion: 'two' }, ['https://a.test/1.jpg']],
  ['no post', { ...sent, qvPushVersion: '2', qvMedia: 'null' }, []],
  ['no media', { ...sent, qvMedia: undefined }, []],
])('takes what the push itself says with %s', async (_case, payload, mediaUrls) => {
  expect(await getPublicationNotice(payload)).toMatchObject({ clipboardText: 'As sent', mediaUrls })
})

it('takes caption and media from the post as it is now, with mentions as they read', async () => {
  const data = {
    text: 'With @[12|Obrador Nube]',
    media: ['https://a.test/2.mp4'],
    videoCoverMilliseconds: 1500,
    publicationDate: { dateTime: '2026-03-10T15:00:00', timezone: 'UTC' },
  }
  await service.planAnswer({ path: 'api/v2/scheduler/posts/7', status: 200, body: { data } })
  // The media "{" are not valid JSON, so this would reject if the push's own media were read
  // although the post is fetched. REEL still comes from the push.
  expect(
    await getPublicationNotice({ ...sent, qvPostId: '7', qvPushVersion: '2', qvMedia: '{' }),
  ).toMatchObject({
    clipboardText: 'With Obrador Nube',
    mediaUrls: data.media,
    frame: 1500,
    igType: 'REEL',
  })
})

// The first fails in JSON.parse, the second is no array, the third holds a number and the fourth
// no web address. The last must fail on its id, before that becomes part of a path.
it.each([
  { qvMedia: '[' },
  { qvMedia: '{"0":"https://a.test"}' },
  { qvMedia: '[7]' },
  { qvMedia: '["file:///data/data/com.quorvella.app/a.jpg"]' },
  { qvPostId: '../../settings/users', qvPushVersion: '2' },
])('refuses %j', async payload => {
  await expect(getPublicationNotice(payload)).rejects.toBeInstanceOf(Error)
})

it('gives a marketing notice the button that its kind of action names', async () => {
  const buttonOf = async (marketingNotificationId?: string) => {
    const { buttonHref, buttonNavUrl } = await getMarketingNotice({ marketingNotificationId })
    return { buttonHref, buttonNavUrl }
  }
  // toEqual ignores keys that are undefined, so the unused button field needs no mention here.
  expect(await buttonOf('1')).toEqual({ buttonNavUrl: '/tabs/scheduler' })
  expect(await buttonOf('2')).toEqual({ buttonHref: 'https://www.quorvella.example/study' })
  expect(await buttonOf('5')).toEqual({})
  expect(await buttonOf()).toEqual({})
  await expect(buttonOf('..')).rejects.toThrow('no valid id')
})
