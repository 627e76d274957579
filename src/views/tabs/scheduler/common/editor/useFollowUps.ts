import { watch } from 'vue'
import { t } from '@/plugins/i18n'
import { schedulerStorageService } from '@/services/scheduler/SchedulerStorageService'
import { isDocument } from '@/utils/planner/media'
import type { EditorBase } from './editor-base'
import type { EditorLists } from './useLists'

/** A new post begins with the brand's last choices, and each change of the two switches becomes one of those. */
function followDefaults({
  form,
  post,
  isReturned,
  brandId,
  connectedNetworks,
  isTiktokBusiness,
  show,
  isOpen,
}: EditorBase) {
  const { global } = form.configuration
  const hasBegun = !!post || isReturned
  let autoPublishChosen = hasBegun

  async function applyLastFormConfig() {
    const stored = await schedulerStorageService.getPostEditorConfigurationFromStorage(brandId)
    if (!stored || !isOpen()) return
    const networks = stored.networks?.filter(key => connectedNetworks.value.some(each => each.key === key))
    if (networks?.length) form.networks = networks
    global.shortener = stored.shortener ?? global.shortener
    if (stored.autoPublish == null || !show.value.autoPublish) return
    global.autoPublish = stored.autoPublish
    autoPublishChosen = true
  }
  if (!hasBegun) void applyLastFormConfig()

  watch([() => global.shortener, () => global.autoPublish], ([shortener, autoPublish], before) => {
    autoPublishChosen ||= autoPublish !== before[1]
    void schedulerStorageService.setPostEditorConfigurationInStorage(brandId, {
      shortener: shortener === before[0] ? undefined : shortener,
      autoPublish: autoPublish === before[1] ? undefined : autoPublish,
    })
  })

  // The brand's full record came after the opening.
  watch(isTiktokBusiness, business => {
    if (business && !autoPublishChosen) global.autoPublish = true
  })
}

/** Only a business account lets the service publish on TikTok by itself. */
function followTiktok({ form, brand, isTiktokBusiness }: EditorBase) {
  const { global } = form.configuration
  // In the brand's short record, which has no authorizations, every account looks like a personal one.
  const isPersonal = () => !!brand.value.authorizations && !isTiktokBusiness.value
  watch(
    () => global.autoPublish && form.networks.includes('tiktok') && isPersonal(),
    impossible => {
      if (impossible) global.autoPublish = false
    },
    { immediate: true },
  )
}

/** LinkedIn's one title serves the carousel, or the document that is the first medium. */
function followCarousel({ form }: EditorBase) {
  const { linkedin } = form.configuration

  watch(
    () => !!linkedin.publishImagesAsPDF,
    on => {
      const standard = t('planner.planner.presets.linkedin.carousel')
      if (on) linkedin.documentTitle ||= standard
      else if (linkedin.documentTitle === standard) linkedin.documentTitle = ''
    },
  )

  watch(
    () => form.media,
    media => {
      const [first] = media
      if (!form.networks.includes('linkedin')) linkedin.publishImagesAsPDF = undefined
      else {
        if (media.length < 2 || media.some(({ type }) => type && type !== 'image')) {
          linkedin.publishImagesAsPDF = false
        }
        if (isDocument(first) && first?.title) linkedin.documentTitle = first.title
      }
    },
    { deep: true, immediate: true },
  )
}

/** The ads account suggests payer and beneficiary. What the user has typed by then stays. */
function followBoosts({ form }: EditorBase, { readAdsAccount }: EditorLists) {
  for (const block of [form.configuration.facebook, form.configuration.instagram]) {
    watch(
      () => block.boost,
      async on => {
        const account = on && (await readAdsAccount())
        if (!account) return
        block.boostPayer ||= account.defaultDsaPayer ?? undefined
        block.boostBeneficiary ||= account.defaultDsaBeneficiary ?? undefined
      },
    )
  }
}

/** A stored post may name a board or Bioboards that have been deleted since. */
function followLists({ form }: EditorBase, { bioboards, pinterestBoards }: EditorLists) {
  const { pinterest } = form.configuration
  const { bioboardsConfig } = form.configuration.global
  watch(
    () => pinterestBoards.complete,
    () => {
      if (!pinterestBoards.items.some(({ id }) => id === pinterest.board?.id)) pinterest.board = undefined
    },
  )
  watch(
    () => bioboards.items,
    items => {
      const known = items.map(({ id }) => String(id))
      bioboardsConfig.ids &&= bioboardsConfig.ids.filter(id => known.includes(String(id)))
      // Without any Bioboard, its link has no field either.
      if (!items.length) bioboardsConfig.targetUrl = undefined
    },
  )
}

/** What one change of the form brings about in another place. Viewing a post changes nothing at all. */
export function useFollowUps(editor: EditorBase, lists: EditorLists) {
  if (!editor.canEditPost) return
  followTiktok(editor)
  followDefaults(editor)
  followCarousel(editor)
  followBoosts(editor, lists)
  followLists(editor, lists)
}
