/*
 * Runs the steps between a stored post and what the editor shows, without mounting a component:
 * the date of a new form, the mapping to a form and back, which sections show, and what a status
 * row links to. Posts and brands come from builders, so a case names just the fields it turns on.
 * Tests that depend on the current time set the clock themselves, and a hook gives the real one
 * back afterwards.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { DRAFT, ERROR, PENDING, PUBLISHED, type ScheduledPost } from '@/services/scheduler/models'
import { ALL_NETWORKS_SCHEDULER, INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { aBrand, aPost } from '@/test/builders'
import { dateToTimezone } from '@/utils/date'
import { createMedium, type MediumType } from './form'
import { getInitForm } from './init-form'
import { mapFormToScheduledPost, mapScheduledPostToForm } from './mappings'
import { type EditorFacts, getShowRules } from './show-rules'
import { getStatusRows } from './status-rows'

const timezone = 'America/New_York'
const url = (name: string) => new URL(`https://media.test/${name}`)

// Without this, a clock set in one test would still stand in the next. `void` keeps the hook from
// returning what Vitest hands back.
afterEach(() => void vi.useRealTimers())

// Ten minutes on from 23:55 is 00:05, so even a form for today lands on the next day. On 10 March
// midnight is at -05:00 but noon at -04:00, so adding twelve hours to midnight would give 13:00
// instead of 12:00.
describe("a new post's date", () => {
  // On the brand's clock it is 23:55 on 9 March, the night before that clock changes.
  it.each([
    ['without a day', undefined, false, '2030-03-10T00:05-05:00'],
    ['for today', '2030-03-09T00:00-05:00', false, '2030-03-10T00:05-05:00'],
    ['for tomorrow', '2030-03-10T00:00-05:00', false, '2030-03-10T12:00-04:00'],
    ['for an hour that has begun', '2030-03-09T23:00-05:00', true, '2030-03-10T00:05-05:00'],
    ['for a later hour', '2030-03-10T09:00-04:00', true, '2030-03-10T09:00-04:00'],
  ])('%s', (_case, from, isHour, expected) => {
    vi.setSystemTime('2030-03-09T23:55-05:00')
    // An hour is passed twice, as `date` and as `time`; a day is passed as `date` alone.
    const date = from ? dateToTimezone(from, timezone) : undefined
    const form = getInitForm({ timezone, date, time: isHour ? date : undefined }, aBrand())
    expect(form.date).toEqual(dateToTimezone(expected, timezone))
    // Two dates count as equal when they are the same instant, whatever zone they carry, so the
    // zone needs a check of its own.
    expect(form.date).toHaveProperty('timeZone', timezone)
  })
})

describe('the mappings', () => {
  const tag = { username: 'ana', x: 0.2, y: 0.8 }
  // A function, so that each call builds new lists and maps: a test can change one post and
  // compare it with an untouched one.
  const full = () =>
    aPost({
      id: 7,
      networks: ALL_NETWORKS_SCHEDULER.map(({ key }) => key),
      unknownNetworks: new Map([['mosaic', { tone: 'warm' }]]),
      shortener: false,
      firstComment: 'First',
      media: [
        { url: url('a.mp4'), audioName: 'Song' },
        { url: url('b.png'), altText: 'A cup' },
      ],
      videoFramePosition: 1500,
      videoThumbnailUrl: url('cover.jpg'),
      bioboardsConfig: { ids: [3], targetUrl: 'https://a.test' },
      locationData: { id: 1, name: 'Café' },
      twitterData: { tags: [{ id: 'ana' }] },
      facebookData: { type: 'REEL', title: 'Reel', boost: '2.5', boostPayer: 'P', boostBeneficiary: 'B' },
      instagramData: {
        type: 'REEL',
        showReelOnFeed: true,
        boost: '9',
        collaborators: [{ username: 'bo', deleted: false }],
        photoTags: new Map([[1, [tag]]]),
        productTags: new Map([[0, [{ productName: 'Cup', catalogId: '1', productId: '2', x: 0, y: 1 }]]]),
      },
      linkedinData: { documentTitle: 'Menu', publishImagesAsPDF: true },
      gmbData: { type: 'photo' },
      pinterestData: { boardId: '5', title: 'Pin', link: 'https://b.test' },
      youtubeData: { title: 'V', privacyStatus: 'private', type: 'short', madeForKids: false, tags: ['a'] },
      tiktokData: { disableComment: true, disableDuet: false, disableStitch: true },
      descendants: [],
    })

  it('give back what the post had, and share no list with it', () => {
    const post = full()
    const form = mapScheduledPostToForm(post)
    // The text and the timezone are passed in because the form holds the text only as HTML and the
    // timezone not at all.
    expect(mapFormToScheduledPost(post.rawText, form, post.timezone)).toEqual(post)

    // Popping from the form's lists shows whether one of them is still the post's own array, which
    // would then be shorter than in a new `full()`. The photo tags are taken from the second
    // medium, as the post has them at position 1.
    const { twitter, instagram, youtube, global } = form.configuration
    const lists = [twitter.tags, instagram.collaborators, youtube.tags, global.bioboardsConfig.ids]
    for (const list of [...lists, form.media[1]?.photoTags]) list?.pop()
    expect(post).toEqual(full())
  })

  it("let the cover and the audio name go with their medium, the post's first", () => {
    const post = full()
    // The service names the audio once, and each medium is read with it.
    const media = ['a.mp4', 'b.mp4'].map(name => ({ url: url(name), audioName: 'Song' }))
    // Only the media are replaced, so the frame of 1500 and the cover picture are still the post's
    // and go to `a.mp4`. Once that is shifted out, `b.mp4` comes first, and it was read with
    // neither a cover nor an audio name.
    const form = mapScheduledPostToForm({ ...post, media })
    form.media.shift()
    const { videoFramePosition, videoThumbnailUrl, media: left } = mapFormToScheduledPost('', form, timezone)
    expect([videoFramePosition, videoThumbnailUrl, left[0]?.audioName]).toEqual(Array(3).fill(undefined))
  })

  it('leave out other networks, a boost that is off and media without an address', () => {
    const form = mapScheduledPostToForm(full())
    form.networks = ['instagram']
    form.configuration.instagram.boost = false
    // This medium has no `url` and stands at position 0, so the form holds three media and two are
    // sent. `b.png` is third in the form but second among those sent, so its tags must be found at
    // 1, and the cover must still be that of `a.mp4`.
    form.media.unshift(createMedium({ type: 'image', photoTags: [{ ...tag, username: 'local' }] }))

    const post = mapFormToScheduledPost('', form, timezone, true)
    expect([...post.statusDetailByNetwork]).toEqual([['instagram', { status: DRAFT }]])
    // The first two are absent because their networks are no longer chosen. The boost is absent
    // because its switch is off, though the form still holds the amount "9".
    expect([post.facebookData, post.youtubeData, post.instagramData?.boost]).toEqual(Array(3).fill(undefined))
    expect(post.media).toHaveLength(2)
    expect(post.instagramData?.photoTags).toEqual(new Map([[1, [tag]]]))
    expect(post.videoFramePosition).toBe(1500)
  })
})

describe('the show rules', () => {
  // The post's fields go to the builder, `types` become media with nothing but a type, and `facts`
  // overrule the defaults. They do so even with undefined, which is how `{ post: undefined }`
  // stands for a post that isn't stored yet.
  type Case = Parameters<typeof aPost>[0] & { types?: MediumType[]; facts?: Partial<EditorFacts> }
  const viewed = { canEditPost: false }
  const past = new Date('2020-01-01')

  // A name with "-" before it must not show.
  it.each<[Case, string]>([
    [{}, 'duplicate delete addMedia -addDocuments -postStatus -firstComment -autoPublish'],
    [{ status: PUBLISHED, facts: viewed }, 'postStatus duplicate -delete -addMedia -moreOptions'],
    [{ facts: { ...viewed, hasUpdatePostsPermissions: false } }, '-duplicate -delete'],
    [{ facts: { post: undefined } }, '-duplicate -delete'],
    [{ date: past }, '-delete'],
    [{ date: past, status: DRAFT }, 'delete'],
    [{ networks: ['facebook'] }, 'facebookBoost facebookLocation firstComment -facebookTitle'],
    [
      { networks: ['facebook'], types: ['video'], facts: { hasFacebookAds: false } },
      '-facebookBoost -facebookLocation',
    ],
    [
      { networks: ['facebook'], facebookData: { type: 'reel' as 'REEL' } },
      'facebookTitle -facebookBoost -facebookLocation',
    ],
    [{ networks: ['facebook'], firstComment: 'Hi', facts: viewed }, 'firstComment moreOptions'],
    [{ networks: ['instagram'] }, 'instagramLocation instagramBoost firstComment -publishOnInstagram'],
    [
      { networks: ['instagram'], autoPublish: false, date: past },
      'publishOnInstagram delete -firstComment -instagramLocation',
    ],
    [
      { networks: ['instagram'], autoPublish: false, date: past, unknownNetworks: new Map([['new', {}]]) },
      '-delete',
    ],
    [
      { networks: ['instagram'], instagramData: { type: 'STORY' } },
      '-instagramOptions -instagramAudioName -firstComment',
    ],
    [{ networks: ['instagram'], status: ERROR }, 'publishOnInstagram'],
    [{ networks: ['instagram'], status: ERROR, autoPublish: false }, '-publishOnInstagram'],
    [
      { networks: ['linkedin'], types: ['image', 'image'] },
      'linkedinOptions addDocuments -instagramAudioName',
    ],
    [{ networks: ['linkedin'], types: ['image'] }, '-linkedinOptions'],
    [{ networks: ['linkedin'], types: Array(20).fill('gif') }, '-linkedinOptions -addMedia -addDocuments'],
    [{ networks: ['tiktok'] }, 'tiktokOptions firstComment autoPublish -publishOnTikTok'],
    [
      { networks: ['tiktok'], status: ERROR, facts: { isTiktokBusiness: false } },
      'publishOnTikTok -tiktokOptions',
    ],
  ])('%#: %j', ({ types = [], facts, ...fields }, expected) => {
    // Fixes what counts as past: with `past` in 2020, an ordinary post loses `delete` while a
    // draft keeps it.
    vi.setSystemTime('2030-01-01')
    const post = aPost(fields)
    // The wider type lets names taken from the expected text be used as keys. The media are put in
    // after the mapping, so the addresses of the post's own media play no part.
    const show: Record<string, boolean> = getShowRules({
      form: { ...mapScheduledPostToForm(post), media: types.map(type => createMedium({ type })) },
      post,
      timezone,
      canEditPost: true,
      hasUpdatePostsPermissions: true,
      isTiktokBusiness: true,
      hasFacebookAds: true,
      ...facts,
    })
    // Each hyphen goes, so a rule with a hyphen in its name couldn't be tested this way.
    const names = expected.replaceAll('-', '').split(' ')
    // Writes the outcome in the notation of the case, so a failure shows all the differing names
    // at once. A name that isn't among the rules gives undefined, which joins as an empty text and
    // fails the case instead of passing as hidden.
    expect(names.map(name => (show[name] === false ? `-${name}` : show[name] && name)).join(' ')).toBe(
      expected,
    )
  })
})

describe('a status row', () => {
  const brand = aBrand({ connections: [{ network: INSTAGRAM, externalUrl: 'https://profile.test/' }] })
  const publicUrl = url('post')

  // A published post links to its own address if it was published automatically; one sent to the
  // phone counts as `sent` and has no link. An address with the `javascript:` scheme gives no link
  // either. An error with id 0 leads to the brand's profile, while an error that merely has a
  // public address leads nowhere.
  it.each([
    [{ status: PUBLISHED, publicUrl }, true, 'published', publicUrl.href],
    [{ status: PUBLISHED, publicUrl }, false, 'sent', undefined],
    [{ status: PUBLISHED, publicUrl: new URL('javascript:alert(1)') }, true, 'published', undefined],
    [{ status: ERROR, id: 0 }, true, 'error', 'https://profile.test/'],
    [{ status: ERROR, publicUrl }, true, 'error', undefined],
    [{ status: PENDING }, true, 'pending', undefined],
  ])('%#: links only to what is out there', (detail, autoPublish, statusKey, link) => {
    const statusDetailByNetwork: ScheduledPost['statusDetailByNetwork'] = new Map([['instagram', detail]])
    // Matching against an array also compares its length, so one network must give exactly one
    // row.
    expect(getStatusRows(aPost({ autoPublish, statusDetailByNetwork }), brand)).toMatchObject([
      { statusKey, link },
    ])
  })
})
