import { computed, type ComputedRef, onScopeDispose, reactive } from 'vue'
import { hasPermissionsForBrand } from '@/services/permissions/current-permissions'
import { Permission } from '@/services/permissions/models'
import type { ScheduledPost } from '@/services/scheduler/models'
import { isPostEditable } from '@/services/scheduler/post.helpers'
import { PostWriter } from '@/services/scheduler/PostWriter'
import { getSchedulerConnectedNetworks } from '@/services/scheduler/scheduler.helpers'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { FACEBOOK_ADS, TIKTOK } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand, Network } from '@/services/settings/brand/models'
import { statusManager } from '@/services/StatusManager'
import { type Busy, createBusy } from './busy'
import type { EditorInputs, PostDetailModalForm } from './form'
import { getInitForm } from './init-form'
import { getShowRules, type ShowRules } from './show-rules'
import { getStoredForm, getVisibleForm } from './visible-form'

/** What every part of the editor stands on. */
export interface EditorBase {
  /** Made once and never replaced: sections bind to it directly. */
  form: PostDetailModalForm
  /** The form without what the hidden parts of the editor hold: only this is checked. */
  visibleForm: ComputedRef<PostDetailModalForm>
  /** What a save sends: a stored post goes out whole, a new one without what is hidden. */
  getSentForm: () => PostDetailModalForm
  post?: ScheduledPost
  /** This editor goes on with the form of one that has closed, not with the stored post or the defaults. */
  isReturned?: boolean
  writer: PostWriter
  timezone: string
  /** Of the brand for which the editor was opened, which need not be the current one any more. */
  brandId: number
  brand: ComputedRef<Brand>
  connectedNetworks: ComputedRef<Network[]>
  isTiktokBusiness: ComputedRef<boolean>
  /** Decided at the opening: a form must not lock under the user's hands. */
  canEditPost: boolean
  show: ComputedRef<ShowRules>
  busy: Busy
  /** False from the moment at which the editor begins to fade: late answers are then dropped in silence. */
  isOpen: () => boolean
  /** Closes without asking, and completes when the modal has gone. With a date the opener shows that day anew. */
  close: (date?: Date) => Promise<unknown>
}

export function createEditorBase(
  inputs: EditorInputs,
  close: EditorBase['close'],
  isClosing = () => false,
): EditorBase {
  const { post, timezone } = inputs
  const current = statusManager.getCurrentBrand()
  let ownBrand = inputs.brand ?? current.value
  const brandId = ownBrand.id
  // The brand's full record may come after the opening, and only that tells the kinds of its connections.
  const brand = computed(() => (current.value.id === brandId ? (ownBrand = current.value) : ownBrand))
  const connectedNetworks = computed(() => getSchedulerConnectedNetworks(brand.value))
  const isTiktokBusiness = computed(() => getBrandConnection(brand.value, TIKTOK)?.kind === 'company')

  const hasUpdatePostsPermissions = hasPermissionsForBrand(Permission.UpdatePosts, brand.value)
  const canEditPost =
    inputs.canEditPost ??
    (!post ||
      (hasUpdatePostsPermissions && !post.approvalStatusInfo?.status && isPostEditable(timezone, post)))
  const form = reactive(getInitForm(inputs, brand.value)) as PostDetailModalForm

  const show = computed(() =>
    getShowRules({
      form,
      post,
      timezone,
      canEditPost,
      hasUpdatePostsPermissions,
      isTiktokBusiness: isTiktokBusiness.value,
      hasFacebookAds: !!getBrandConnection(brand.value, FACEBOOK_ADS),
    }),
  )

  let open = true
  onScopeDispose(() => (open = false))

  const visibleForm = computed(() => getVisibleForm(form, show.value))
  return {
    form,
    visibleForm,
    getSentForm: () => (post ? getStoredForm(form, post) : visibleForm.value),
    post,
    isReturned: !!inputs.form,
    writer: inputs.writer ?? new PostWriter(brandId, timezone, post),
    timezone,
    brandId,
    brand,
    connectedNetworks,
    isTiktokBusiness,
    canEditPost,
    show,
    busy: createBusy(),
    isOpen: () => open && !isClosing(),
    close,
  }
}
