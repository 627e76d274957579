/*
 * Follows optional parts of a post through the editor, once while they are in sight and once after
 * a change has hidden them. Each case opens the editor twice, with a new post and with a stored
 * one, and looks at two results: the errors for the visible form and the raw post that would be
 * sent. Hidden parts must no longer cause errors; a new post drops them, while a stored one keeps
 * them, except for a boost.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest'
import { effectScope } from 'vue'
import { t } from '@/plugins/i18n'
import { mapScheduledPostToScheduledPostRaw } from '@/services/scheduler/scheduled-post.mapper'
import { FACEBOOK_ADS, TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { NetworkKey } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { aBrand } from '@/test/builders'
import { aForm, type FormFields } from '@/test/post-form'
import { Rule } from '@/utils/planner/validator/Rule'
import { Validator } from '@/utils/planner/validator/Validator'
import { createEditorBase } from './editor-base'
import type { NewMedium, PostDetailModalForm } from './form'
import { mapFormToScheduledPost } from './mappings'
import { validatePostDetailModalForm } from './validation'

const timezone = 'Europe/Madrid'
/**
 * Lengths and details can't be had here, so no expected error may rest on them.
 */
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

const BRAND = aBrand({ connections: [{ network: TIKTOK, kind: 'company' }, { network: FACEBOOK_ADS }] })

// Set before each test, since the one about boosts puts another brand in place.
beforeEach(() => statusManager.setCurrentBrand(BRAND))

/** An editor that is opened with this form, of a new post or as it was stored. */
function open(given: PostDetailModalForm, isStored = false) {
  // A stored post goes through the mapping first, so the editor has to read the form back from it,
  // as it does with a real one.
  const inputs = isStored ? { post: mapFormToScheduledPost('', given, timezone) } : { form: given }
  // The scope owns the editor's reactive effects, as no component is mounted here.
  const { form, visibleForm, getSentForm } = effectScope().run(() =>
    createEditorBase({ timezone, ...inputs }, async () => {}),
  )!

  // Reads both forms anew at each call, so it can be called before and after a change. The errors
  // come from the visible form, the sent post from getSentForm; the two differ for a stored post
  // with hidden parts.
  async function judgeAndSend() {
    const { errors } = await validatePostDetailModalForm(validator, visibleForm.value, 'Hello')
    const post = mapFormToScheduledPost('', getSentForm(), timezone)
    // As plain strings, both can be searched for a fragment wherever it stands.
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
/**
 * The amount of 1 is below the minimum of 2, so a boost in sight yields an error whose absence can
 * be checked later.
 */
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
/**
 * Sets both networks at once, so the same change serves the cases of either.
 */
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
  ['cover', 'instagram', { instagram: { type: 'REEL' }, media: [{ type: 'video', url: new URL('https://media.test/a.mp4'),
    videoCover: { url: new URL('https://media.test/cover.png') } }] }, asStory, 'cover.png'],
  ['first comment', 'instagram', { global, firstComment: '#a '.repeat(31) }, asStory, '#a', 'Max hashtags'],
  ['first comment', 'tiktok', { global, firstComment: 'a'.repeat(151) }, byHand, 'aaa', 'First comment'],
  ['switches', 'tiktok', { global, tiktok: { disableDuet: true } }, byHand, '"disableDuet":true'],
  ['title', 'linkedin', { linkedin: { documentTitle: 'Ours' }, media: [picture(), picture()] }, form => form.media.pop(), '"Ours"'],
]

it.each(cases)(
  'the %s of %s goes out and is checked in sight, and out of sight only stays in a stored post, unchecked',
  async (...[part, network, fields, hide, value, fault]) => {
    // A fresh editor for each round, as hiding changes its form.
    for (const isStored of [false, true]) {
      const { form, judgeAndSend } = open(aForm([network], fields), isStored)
      const shown = await judgeAndSend()
      expect(shown.sent).toContain(value)
      // Every string contains the empty one, so a case without a fault checks nothing here.
      expect(shown.errors).toContain(fault ?? '')

      hide(form)
      const hidden = await judgeAndSend()
      // A boost that the user has seen costs money.
      expect(hidden.sent.includes(value)).toBe(isStored && part !== 'boost')
      // Holds for the stored post too: what is kept out of sight is sent but not judged.
      if (fault) expect(hidden.errors).not.toContain(fault)
    }
  },
)

it('a boost goes out with a type that takes one, or as it was stored, also without the ads account', async () => {
  statusManager.setCurrentBrand(aBrand())
  // Stored as a boosted story. A story takes no boost, but type and boost fields are all as
  // stored, so it stays.
  const { form, judgeAndSend } = open(aForm(['facebook'], { facebook: { ...boost, type: 'STORY' } }), true)
  const { facebook } = form.configuration
  const isBoosted = async () => (await judgeAndSend()).sent.includes('"boost":1')
  expect(await isBoosted()).toBe(true)
  // A post takes a boost, so it needn't match the stored one.
  facebook.type = 'POST'
  expect(await isBoosted()).toBe(true)
  // A reel takes none and differs from the stored type, so the boost is dropped.
  facebook.type = 'REEL'
  expect(await isBoosted()).toBe(false)
  // The type is the stored one again, but the amount isn't. A sent 12 would also match the
  // fragment '"boost":1', so false means that no boost went out.
  Object.assign(facebook, { type: 'STORY', boostAmount: '12' })
  expect(await isBoosted()).toBe(false)
})

it("a document's title goes out without LinkedIn's own options", async () => {
  // The title stands on the medium as well, and getVisibleForm leaves that one alone when it
  // empties LinkedIn's options.
  const media = [picture({ type: 'pdf', title: 'Menu' })]
  const { sent } = await open(
    aForm(['linkedin'], { linkedin: { documentTitle: 'Menu' }, media }),
  ).judgeAndSend()
  expect(sent).toContain('"documentTitle":"Menu"')
})
