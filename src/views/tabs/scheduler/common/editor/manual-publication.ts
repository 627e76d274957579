/*
 * Turns the form and the brand's connection into the props of one notice, without changing either.
 * Addresses and file types come from the helpers that also serve the media modal, so a medium
 * still uploading is shown by its local address.
 */
import type { QvSchedulerNotificationModalProps } from '@/components/modals/notices/models'
import { t } from '@/plugins/i18n'
import { getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import { ALL_NETWORKS_MAP } from '@/services/settings/brand/helpers/network.helpers'
import type { Brand } from '@/services/settings/brand/models'
import type { PostDetailModalForm } from './form'
import { getFormMediaFileType, getFormMediaUrlString } from './media-modal'

/** For the notice that guides a publication by hand: the form as it stands, saved or not. */
export function getManualPublicationProps(
  network: 'instagram' | 'tiktok',
  form: PostDetailModalForm,
  plainText: string,
  brand: Brand,
): QvSchedulerNotificationModalProps {
  const connection = getBrandConnection(brand, ALL_NETWORKS_MAP[network])
  // The post's cover is that of its first medium; a form without media gives no frame.
  const cover = form.media[0]?.videoCover
  // `fileTypes` is keyed by the same addresses that `mediaUrls` lists, so two media with one
  // address share an entry. A type that can't be told becomes an empty text.
  return {
    mediaUrls: form.media.flatMap(medium => getFormMediaUrlString(medium) ?? []),
    fileTypes: Object.fromEntries(
      form.media.map(medium => [getFormMediaUrlString(medium) ?? '', getFormMediaFileType(medium) ?? '']),
    ),
    clipboardText: plainText,
    bodyText: t(`misc.notifications.${network}.publish.defaultNotice`),
    picture: connection?.avatarUrl,
    account: connection?.accountName,
    frame: cover?.frame,
    videoThumbnailUrl: cover?.url?.href ?? '',
    ...(network === 'instagram' && { igType: form.configuration.instagram.type }),
    confirmOnClose: false,
  }
}
