/*
 * Checks the verdicts on post forms and the text limit against tables in which every expected
 * message is written out in full. A row gives the networks and the fields that matter to it; aForm
 * turns them into a form, and the real Validator judges it with readers that take a medium's
 * measures from its address instead of loading a file. The message texts, the time zone and the
 * clock are set once before the first case, because the messages and the minute of publishing are
 * compared exactly. A separate table at the end checks getMaxContentData, which reports a limit
 * without judging a text.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest'
import { t } from '@/plugins/i18n'
import type { NetworkKey } from '@/services/settings/brand/models'
import { aForm, type FormFields } from '@/test/post-form'
import { postValidationHelpers, Rule } from '@/utils/planner/validator/Rule'
import { Validator } from '@/utils/planner/validator/Validator'
import type { NewMedium } from './form'
import { getMaxContentData, validatePostDetailModalForm } from './validation'

// The resolver and the helpers belong to the rules as a whole, not to one validator, so they must
// be in place before the first case runs.
beforeAll(() => {
  // Makes the rules answer with the translated sentences that the cases spell out.
  Rule.messageResolver = t
  // A fixed zone, four hours behind the UTC times of the cases on that day.
  postValidationHelpers.timezone = () => 'America/New_York'
  // The clock stands 45 seconds into a minute. A post for 10:00:00 is therefore already past by
  // the second but still passes, while one for 09:59:00 is refused: dates are judged by the
  // minute.
  vi.useFakeTimers({ now: new Date('2030-05-01T10:00:45Z') })
})

/** A medium's measures stand in its address. */
const measured = (type: NewMedium['type'], width = 0, height = 0, seconds = 0): NewMedium => ({
  type,
  url: new URL(
    `https://media.test/?${new URLSearchParams({ m: JSON.stringify({ width, height, seconds }) })}`,
  ),
})
/**
 * JSON.parse reads 1e999 as Infinity, which is how one case states a video without a finite
 * length. JSON.stringify would write Infinity as null, so that case spells out its address instead
 * of calling measured.
 */
const read = async (src: string) => JSON.parse(new URL(src).searchParams.get('m')!)
/**
 * One reader serves images and videos alike, since both carry their width and height in the same
 * parameter.
 */
const validator = new Validator({
  getImageSizeInPixels: read,
  getVideoSizeInPixels: read,
  // A length of 0 is falsy and ends in a rejection, so video(0, 0, 0) plays a file that can't be
  // read. Its case expects no error: a length that nobody could find out doesn't hold the post
  // back.
  getVideoLength: async src => (await read(src)).seconds || Promise.reject(new Error('Unreadable')),
  // Rejects for every address, so no expected line may rest on the details of a streamed video.
  getVideoDetails: () => Promise.reject(new Error('Not streamed')),
})

/**
 * Square, so its ratio of 1 lies within the 4:5 to 1.91:1 of an Instagram post. 1000x1265 gives
 * 0.7905, just under 4:5, and is reported as 0.790.
 */
const image = (width = 1080, height = 1080) => measured('image', width, height)
/**
 * The seconds come first here, but last in measured. The default size is exactly the 9:16 that a
 * reel asks for. Measures in the messages are cut, not rounded: 530x900 is 0.5888 and shows as
 * 0.588, and 140.019 seconds show as 140.01.
 */
const video = (seconds = 30, width = 1080, height = 1920) => measured('video', width, height, seconds)
/**
 * The file has only a size and a type behind the cast, so a rule that read its content would fail
 * here. The limit of 100MB means 100 x 1024 x 1024 = 104,857,600 bytes: that size passes, and one
 * byte more is refused though it still shows as 100.0MB.
 */
const picked = (size: number, type = 'video/mp4') => ({ ...video(), file: { size, type } as File })
/**
 * Several cases share these two objects, so a case that needs a title spreads them into a new one.
 */
const [gif, pdf] = [measured('gif'), measured('pdf')]
/**
 * Puts the same object in each place, not copies: a write to one would show in all of them.
 */
const times = <T>(count: number, item: T) => Array<T>(count).fill(item)
/**
 * Each letter is one UTF-16 unit, so the count is also the string's length. An emoji takes two,
 * which is why 76 of them make 152 and break TikTok's limit of 150 for a first comment.
 */
const letters = (count: number) => 'a'.repeat(count)
const tag = (username: string) => ({ username, x: 0.5, y: 0.5 })
/**
 * Cases without this are published by hand, where fewer rules apply: TikTok then accepts 2001
 * letters, which it refuses with a limit of 2000 when the post publishes itself.
 */
const global = { autoPublish: true }
/**
 * Answers the two questions that YouTube always asks. A case that leaves them open expects the
 * lines about the title and the audience as well.
 */
const titled = { title: 'Spring', madeForKids: false }
/**
 * Keeps the line about the missing board out of cases that test something else about a pin.
 */
const board = { id: '1' }

/**
 * The position after it depends on the rule. In the Facebook story the videos alone are counted,
 * so the third medium is #2; the file size line of the Instagram story counts all media, and there
 * the third medium is #3.
 */
const VIDEOS = "These videos don't meet the requirements:"
/**
 * Comes on top of the line about the maximum, not in place of it: two videos in a reel give both.
 */
const MIXING =
  'Mixing images/gifs/videos/documents is not allowed nor selecting more than 1 gif/video/document.'
/**
 * One name without the other is refused, whichever it is; leaving out both passes. It is reported
 * next to an amount that is too small, not hidden by it.
 */
const BOTH = 'You need to fill both fields, the payer and the beneficiary, or do not fill in any of them.'
/**
 * The same line answers a title that is missing and one with a forbidden character, such as 'a
 * <3'.
 */
const TITLE =
  'Video or short title is required and must be shorter than 100 characters. The characters < or > are not allowed.'
/**
 * Blanks around the title don't count: 58 letters between two spaces pass, 59 letters are refused,
 * and a single space is as good as no title.
 */
const DOCUMENT = 'LinkedIn - Document title must be set and cannot be longer than 58 characters.'
const PIN_LINK = 'Pinterest - The provided URL is an invalid URL or it is too long.'

type Case = [name: string, networks: NetworkKey[], post: FormFields & { text?: string }, ...lines: string[]]

// prettier-ignore
const cases: Case[] = [
  ['the present minute', [], { date: new Date('2030-05-01T10:00:00Z') }],
  ['the minute before, once', ['twitter', 'facebook'], { date: new Date('2030-05-01T09:59:00Z') },
    " Publish date can't be a past date."],
  ['a Bioboard without a link', [], { global: { bioboardsConfig: { ids: [1] } } },
    ' Bioboards: target link must be specified.'],
  ['a Bioboard whose link was cleared', [], { global: { bioboardsConfig: { ids: [1], targetUrl: '' } } }],
  ['a bad link without a Bioboard', [], { global: { bioboardsConfig: { targetUrl: 'ftp://a.com' } } },
    ' Bioboards: invalid target link. Remember to include the protocol (http:// or https://).',
    ' Bioboards: at least one Bioboard must be set when a target link exists.'],
  ['a Bioboard without media', [], { global: { bioboardsConfig: { ids: [1], targetUrl: 'HTTPS://a.com' } } },
    ' Bioboards: at least 1 image or video must be added when a Bioboard is configured.'],

  ['blanks alone', ['twitter', 'facebook', 'gmb'], { text: ' ' },
    'Twitter - Content length should be at least 1 character or 1 media file.',
    'Facebook → Post - Content length should be at least 1 character or 1 media file.',
    'Google Business Profile → Post - The post content length should be longer than 1 characters.'],
  ['X at its limits', ['twitter'], { text: ` ${letters(280)} `, media: times(4, image()) }],
  ['one letter more', ['facebook', 'twitter'], { text: `x<y ${letters(277)}` }, 'Twitter - Max characters allowed 280.'],
  ['too much of everything', ['twitter'], { media: [...times(5, image()), gif, gif, video(140), video(140.019), pdf] },
    'Twitter - Max gifs allowed 1.', 'Twitter - Max images allowed 4.', 'Twitter - Max videos allowed 1.',
    'Twitter - Documents are not supported.', `Twitter - ${MIXING}`,
    `Twitter - Video length can't exceed 140 seconds. ${VIDEOS} #2 (140.01s).`],
  ['mentions of other networks', ['facebook', 'linkedin'], { text: '@[1|Zoo] @[urn:li:organization:5|Acme] @ana' },
    'Facebook - Post cannot contain LinkedIn mentions.', 'LinkedIn - Post cannot contain Facebook mentions.'],

  ['a post of mixed media', ['facebook'], { media: [video(), image()] }, `Facebook → Post - ${MIXING}`],
  ['a reel of two videos', ['facebook'], { facebook: { type: 'REEL' }, media: [video(), video(3.5, 530, 900)] },
    'Facebook → Reel - Max videos allowed 1.', `Facebook → Reel - ${MIXING}`,
    "Facebook → Reel - Invalid aspect ratio for video, ratio must be between 9:16 and 9:16. These videos don't meet this requirement: #2 (0.588).",
    `Facebook → Reel - Video length can't be less than 4 seconds. ${VIDEOS} #2 (3.5s).`,
    `Facebook → Reel - Video height resolution can't be less than 960p. ${VIDEOS} #2 (900px).`,
    `Facebook → Reel - Video width resolution can't be less than 540p. ${VIDEOS} #2 (530px).`],
  ['a reel of a picture', ['facebook'], { facebook: { type: 'reel' as 'REEL' }, media: [image()] },
    'Facebook → Reel - Images are not supported.', 'Facebook → Reel - Add at least 1 video.'],
  ["a video that can't be read", ['facebook'], { facebook: { type: 'REEL' }, media: [video(0, 0, 0)] }],
  ['a video that states no length', ['twitter'], { media: [{ type: 'video', url: new URL('https://media.test/?m={"seconds":1e999}') }] }],
  ['a story', ['facebook'], { facebook: { type: 'STORY' }, media: [image(), video(60.01), video(60.02, 2160, 3840)] },
    `Facebook → Auto publish (story) - Video width can't be larger than 1920 pixels. ${VIDEOS} #2 (2160px).`,
    `Facebook → Auto publish (story) - Video length can't exceed 60 seconds. ${VIDEOS} #2 (60.02s).`],
  ['boosts', ['facebook', 'instagram'], { global, media: [image(), image()],
    facebook: { boost: true, boostAmount: '1.99', boostPayer: 'Ana' }, instagram: { boost: true, boostAmount: '', boostBeneficiary: 'Ana' } },
    'Facebook - The minimum value to boost your post is 2.', `Facebook - ${BOTH}`,
    'Instagram → Auto publish - The minimum value to boost your post is 2.', `Instagram - ${BOTH}`,
    'Instagram → Boost active - Max images or videos allowed 1.'],
  ['a good boost and one switched off', ['facebook', 'instagram'], { global, media: [image()],
    facebook: { boost: true, boostAmount: '2' }, instagram: { boostAmount: '1', boostPayer: 'Ana' } }],

  ['Instagram by hand', ['instagram'], { text: '#a '.repeat(30), firstComment: '#1'.repeat(31), media: [image(1, 9)] }],
  ['too many hashtags and mentions', ['instagram'], { global, text: '#a '.repeat(20) + '@ '.repeat(21), firstComment: '#1'.repeat(11) },
    'Instagram - Add at least 1 image or video.', 'Instagram - Max hashtags allowed (including first comment) 30.',
    'Instagram - Max mentions allowed 20.'],
  ['a carousel', ['instagram'], { global, media: [video(30, 1920, 1080), image(1080, 1350), image(1000, 1265), video(30, 1800, 900), image(1080, 566)] },
    "Instagram → Auto publish (post) - Invalid aspect ratio for image, ratio must be between 4:5 and 1.91:1. These images don't meet this requirement: #2 (0.790)",
    "Instagram → Auto publish (post with carousel) - Invalid aspect ratio for video, ratio must be between 4:5 and 16:9. These videos don't meet this requirement: #2 (2)."],
  ['a story on Instagram alone', ['instagram'], { global, instagram: { type: 'STORY' },
    media: [image(1080, 1920), picked(104_857_600), picked(104_857_601), picked(2e8, 'video/quicktime')] },
    `Instagram → Auto publish (story) - Video file size can't exceed 100MB. ${VIDEOS} #3 (100.0MB).`,
    'Instagram → Auto publish (story) - Max characters allowed 0.'],
  ['a story beside another network', ['instagram', 'twitter'], { global, instagram: { type: 'STORY' }, media: [video()] }],
  ['people', ['instagram'], { instagram: { collaborators: times(4, { username: 'ana', deleted: false }) },
    media: [{ ...image(), photoTags: times(21, tag('ana')) }, { ...image(), photoTags: [tag(letters(31))] }] },
    'Instagram - The maximum number of tags allowed on Instagram is 20',
    'Instagram - The maximum number of characters allowed in a username tag is 30.', 'Instagram - Max collaborators allowed 3.'],

  ['a titled document', ['linkedin'], { media: [{ ...pdf, title: ` ${letters(58)} ` }] }],
  ['two documents', ['linkedin'], { media: [{ ...pdf, title: letters(59) }, measured('doc')] },
    'LinkedIn - Max documents allowed 1.', `LinkedIn - ${MIXING}`, DOCUMENT],
  ['twenty pictures as a document', ['linkedin'], { linkedin: { publishImagesAsPDF: true, documentTitle: 'a' }, media: times(20, image()) }],
  ['a video as a document', ['linkedin'], { linkedin: { publishImagesAsPDF: true, documentTitle: ' ' }, media: [video()] },
    "LinkedIn - Only images are allowed when 'Image carousel' is active.", DOCUMENT],

  ['a small photo with a text', ['gmb'], { gmb: { type: 'photo' }, media: [image(479, 600)] },
    "Google Business Profile - Image is too small. Image size cannot be less than 480x270. These images don't meet the requirements: #1 (479x600).",
    'Google Business Profile → Photo - Max characters allowed 0.'],
  ['a good pin', ['pinterest'], { pinterest: { board, title: letters(100), link: 'See https://a.com' }, media: [image(200, 300)] }],
  ['a bad pin', ['pinterest'], { pinterest: { title: letters(101), link: 'a.com' }, media: [gif] },
    'Pinterest - Gifs are not supported.', 'Pinterest - The maximum number of characters allowed in the title is 100 characters.',
    'Pinterest - The board where to publish this pin is required.', PIN_LINK],
  ['a long link', ['pinterest'], { pinterest: { board, link: 'https://a.com/'.padEnd(2049, 'a') }, media: [image()] }, PIN_LINK],

  ['TikTok by hand', ['tiktok'], { text: letters(2001), firstComment: letters(151), media: [video(2)] }],
  ['TikTok automatically', ['tiktok'], { global, text: letters(2001), firstComment: '😀'.repeat(76), media: [video()] },
    'TikTok → Auto publish - Max characters allowed 2000.', 'TikTok → Auto publish - First comment cannot be longer than 150 characters.'],

  ['an upright minute', ['youtube'], { youtube: { ...titled, tags: [letters(487), ' funny   cats '] }, firstComment: 'Hi', media: [video(60)] }],
  ['YouTube left empty', ['youtube'], { text: 'a > b', media: [video(61, 1080, 1080)] },
    `YouTube - ${TITLE}`, 'YouTube - The characters < or > are not allowed in the publication content.',
    "YouTube → Video - Invalid video orientation, only horizontal is allowed. These videos don't meet this requirement: #1.",
    'YouTube - It is necessary to select the audience of the video.'],
  ['a bad short', ['youtube'], { firstComment: ' ', media: [video(61, 1920, 1080)],
    youtube: { type: 'short', title: 'a <3', madeForKids: true, tags: [letters(488), 'funny cats'] } },
    `YouTube - ${TITLE}`, 'YouTube - Adding a first comment is not allowed when the video or short is made for kids.',
    'YouTube - The maximum number of characters between all tags is 500.',
    `YouTube → Short - Video length can't exceed 60 seconds. ${VIDEOS} #1 (61s).`,
    "YouTube → Short - Invalid video orientation, only vertical is allowed. These videos don't meet this requirement: #1."],
]

describe('the publishing rules', () => {
  // The default text keeps the rule about empty content quiet in cases that are about something
  // else. It steps in only for undefined, so the case of blanks alone keeps its single space.
  it.each(cases)('judge %s', async (_name, networks, { text = 'Hello', ...fields }, ...lines) => {
    const result = await validatePostDetailModalForm(validator, aForm(networks, fields), text)
    // The whole result is compared: an extra line, another order or a stray warning fails the
    // case, and valid must agree with the absence of errors.
    expect(result).toEqual({ valid: lines.length === 0, errors: lines, warnings: [] })
  })

  // Without a type, the rules that depend on the kind of medium can't decide and turn into
  // warnings. 'unknown' is a settled answer for them, and the post passes.
  it('are undecided about a medium without a type, but not about an unknown one', async () => {
    const judge = (type: NewMedium['type']) =>
      validatePostDetailModalForm(validator, aForm(['gmb'], { media: [measured(type)] }), 'Hello')
    // Here valid is false although errors is empty, so code that reads the result must not take an
    // empty list of errors for a valid post.
    expect(await judge(undefined)).toEqual({
      valid: false,
      errors: [],
      warnings: [
        'Google Business Profile - Gifs are not supported.',
        'Google Business Profile - Could not validate the maximum images allowed.',
        'Google Business Profile - Could not validate the minimum images size allowed.',
        'Google Business Profile → Post - Videos are not supported.',
      ],
    })
    // Looks at the verdict alone; the lists aren't compared here.
    expect((await judge('unknown')).valid).toBe(true)
  })
})

// The rows cover the order of the networks, their options and an empty choice. In the third,
// tiktok stands first and is named at 2200; in the fourth it stands second but wins, because
// automatic publishing lowers its limit to 2000. A limit of 0 counts as a real one, and without
// networks the largest safe integer stands for no limit.
it.each<[NetworkKey[], FormFields, number, NetworkKey?]>([
  [['facebook', 'twitter'], {}, 280, 'twitter'],
  [['instagram'], { global, instagram: { type: 'STORY' } }, 2200, 'instagram'],
  [['tiktok', 'instagram'], {}, 2200, 'tiktok'],
  [['instagram', 'tiktok'], { global }, 2000, 'tiktok'],
  [['twitter', 'gmb'], { gmb: { type: 'photo' } }, 0, 'gmb'],
  [[], {}, Number.MAX_SAFE_INTEGER, undefined],
])('limits the text for %j with %j', (networks, fields, limit, key) => {
  const { value, network } = getMaxContentData(aForm(networks, fields))
  // Compares the key alone, so that the table needn't repeat whole network records; with no
  // network it is undefined.
  expect([value, network?.key]).toEqual([limit, key])
})
