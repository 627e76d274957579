import { beforeAll, expect, it } from 'vitest'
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
import { getVisibleForm } from './visible-form'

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

async function judgeAndSend(form: PostDetailModalForm) {
  const facts = { form, timezone, canEditPost: true, hasUpdatePostsPermissions: true }
  const show = getShowRules({ ...facts, isTiktokBusiness: true, hasFacebookAds: true })
  const visible = getVisibleForm(form, show)
  const { errors } = await validatePostDetailModalForm(validator, visible, 'Hello')
  return {
    errors: errors.join('\n'),
    sent: JSON.stringify(mapScheduledPostToScheduledPostRaw(mapFormToScheduledPost('', visible, timezone))),
  }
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
  ['products', 'instagram', { global, media: [picture({ productTags: [mug] })] }, asStory, '"Mug"'],
  ['first comment', 'instagram', { global, firstComment: '#a '.repeat(31) }, asStory, '#a', 'Max hashtags'],
  ['first comment', 'tiktok', { global, firstComment: 'a'.repeat(151) }, byHand, 'aaa', 'First comment'],
  ['switches', 'tiktok', { global, tiktok: { disableDuet: true } }, byHand, '"disableDuet":true'],
  ['title', 'linkedin', { linkedin: { documentTitle: 'Ours' }, media: [picture(), picture()] }, form => form.media.pop(), '"Ours"'],
]

it.each(cases)(
  'the %s of %s goes out, and is checked, only in sight',
  async (...[, network, fields, hide, value, fault]) => {
    const form = aForm([network], fields)
    const shown = await judgeAndSend(form)
    expect(shown.sent).toContain(value)
    expect(shown.errors).toContain(fault ?? '')

    hide(form)
    const hidden = await judgeAndSend(form)
    expect(hidden.sent).not.toContain(value)
    if (fault) expect(hidden.errors).not.toContain(fault)
  },
)

it("a document's title goes out without LinkedIn's own options", async () => {
  const media = [picture({ type: 'pdf', title: 'Menu' })]
  const { sent } = await judgeAndSend(aForm(['linkedin'], { linkedin: { documentTitle: 'Menu' }, media }))
  expect(sent).toContain('"documentTitle":"Menu"')
})
