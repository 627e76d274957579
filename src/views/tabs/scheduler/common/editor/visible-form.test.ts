import { beforeAll, expect, it } from 'vitest'
import { computed, nextTick, reactive } from 'vue'
import { t } from '@/plugins/i18n'
import { mapScheduledPostToScheduledPostRaw } from '@/services/scheduler/scheduled-post.mapper'
import type { NetworkKey } from '@/services/settings/brand/models'
import { aForm, type FormFields } from '@/test/post-form'
import { Rule } from '@/utils/planner/validator/Rule'
import { Validator } from '@/utils/planner/validator/Validator'
import type { NewMedium, PostDetailModalForm } from './form'
import { mapFormToScheduledPost } from './mappings'
import { getShowRules } from './show-rules'
import { validatePostDetailModalForm } from './validation'
import { createSentForm, getVisibleForm } from './visible-form'

const timezone = 'Europe/Madrid'
const unread = () => Promise.reject(new Error('Unread'))
const size = async () => ({ width: 0, height: 0 })
const validator = new Validator({
  getImageSizeInPixels: size,
  getVideoSizeInPixels: size,
  getVideoLength: unread,
  getVideoDetails: unread,
})

beforeAll(() => {
  Rule.messageResolver = t
})

/** An editor that is opened with this form. */
function open(given: PostDetailModalForm) {
  const form = reactive(given) as PostDetailModalForm
  const facts = { form, timezone, canEditPost: true, hasUpdatePostsPermissions: true }
  const show = computed(() => getShowRules({ ...facts, isTiktokBusiness: true, hasFacebookAds: true }))
  const getSentForm = createSentForm(form, show)

  async function judgeAndSend() {
    await nextTick()
    const { errors } = await validatePostDetailModalForm(validator, getVisibleForm(form, show.value), 'Hello')
    const post = mapFormToScheduledPost('', getSentForm(), timezone)
    return { errors: errors.join('\n'), sent: JSON.stringify(mapScheduledPostToScheduledPostRaw(post)) }
  }
  return { form, judgeAndSend }
}

const picture = (fields?: Partial<NewMedium>): NewMedium => ({
  type: 'image',
  url: new URL('https://media.test/a.png'),
  ...fields,
})
const tag = (username: string) => ({ username, x: 0, y: 0 })
const mug = { productName: 'Mug', catalogId: 1, productId: 2, x: 0, y: 0 }
const boost = { boost: true, boostAmount: '1', boostPayer: 'Ana', boostBeneficiary: 'Ana' }
const global = { autoPublish: true }
const place = { id: 1, name: 'Café' }

type Case = [
  part: string,
  network: NetworkKey,
  fields: FormFields,
  hide: (form: PostDetailModalForm) => unknown,
  sent: string,
  error?: string,
]

const byHand = (form: PostDetailModalForm) => (form.configuration.global.autoPublish = false)
const asStory = ({ configuration }: PostDetailModalForm) =>
  (configuration.facebook.type = configuration.instagram.type = 'STORY')

// prettier-ignore
const cases: Case[] = [
  ['boost', 'facebook', { facebook: boost }, asStory, '"boost":1', 'minimum value to boost'],
  ['boost', 'instagram', { global, instagram: boost }, asStory, '"boost":1', 'minimum value to boost'],
  ['title', 'facebook', { facebook: { type: 'REEL', title: 'Ours' } }, asStory, '"Ours"'],
  ['location', 'facebook', { global: { locationData: place } }, asStory, '"Café"'],
  ['location', 'instagram', { global: { ...global, locationData: place } }, byHand, '"Café"'],
  ['switch for the feed', 'instagram', { instagram: { type: 'REEL', showReelOnFeed: false } }, asStory, '"showReelOnFeed":false'],
  ['collaborators', 'instagram', { instagram: { collaborators: Array(4).fill({ username: 'leo', deleted: false }) } }, asStory,
    '"leo"', 'Max collaborators'],
  ['people', 'instagram', { global, media: [picture({ photoTags: Array(21).fill(tag('leo')) })] }, byHand, '"leo"', 'number of tags'],
  ['audio name', 'instagram', { media: [{ type: 'video', url: new URL('https://media.test/a.mp4'), audioName: 'Steam' }] },
    asStory, '"Steam"'],
  ['products', 'instagram', { global, media: [picture({ productTags: [mug] })] }, asStory, '"Mug"'],
  ['first comment', 'instagram', { global, firstComment: '#a '.repeat(31) }, asStory, '#a', 'Max hashtags'],
  ['first comment', 'tiktok', { global, firstComment: 'a'.repeat(151) }, byHand, 'aaa', 'First comment'],
  ['switches', 'tiktok', { global, tiktok: { disableDuet: true } }, byHand, '"disableDuet":true'],
  ['title', 'linkedin', { linkedin: { documentTitle: 'Ours' }, media: [picture(), picture()] }, form => form.media.pop(), '"Ours"'],
]

it.each(cases)(
  'the %s of %s goes out, and is checked, only in sight, but stays in a post that was stored with it out of sight',
  async (...[, network, fields, hide, value, fault]) => {
    const { form, judgeAndSend } = open(aForm([network], fields))
    const shown = await judgeAndSend()
    expect(shown.sent).toContain(value)
    expect(shown.errors).toContain(fault ?? '')

    hide(form)
    const hidden = await judgeAndSend()
    expect(hidden.sent).not.toContain(value)

    const untouched = await open(form).judgeAndSend()
    expect(untouched.sent).toContain(value)
    for (const { errors } of fault ? [hidden, untouched] : []) expect(errors).not.toContain(fault)
  },
)

it("a document's title goes out without LinkedIn's own options", async () => {
  const media = [picture({ type: 'pdf', title: 'Menu' })]
  const { sent } = await open(
    aForm(['linkedin'], { linkedin: { documentTitle: 'Menu' }, media }),
  ).judgeAndSend()
  expect(sent).toContain('"documentTitle":"Menu"')
})
