/*
 * Builds an editor form for tests by laying the given fields over the app's own initial form.
 */
import type { NetworkKey } from '@/services/settings/brand/models'
import {
  createMedium,
  type NewMedium,
  type PostConfiguration,
  type PostDetailModalForm,
} from '@/views/tabs/scheduler/common/editor/form'
import { getInitForm } from '@/views/tabs/scheduler/common/editor/init-form'
import { aBrand } from './builders'

export type FormFields = { [Block in keyof PostConfiguration]?: Partial<PostConfiguration[Block]> } & {
  date?: Date
  firstComment?: string
  media?: NewMedium[]
}

/** The editor's form of a new post, published by hand. */
export function aForm(networks: NetworkKey[], fields: FormFields = {}): PostDetailModalForm {
  const { date, firstComment, media = [], ...blocks } = fields
  const form = getInitForm({ timezone: 'Europe/Madrid' }, aBrand())
  // Merged block by block, so a block given in part keeps its other initial values.
  for (const [name, block] of Object.entries(blocks)) {
    Object.assign(form.configuration[name as keyof PostConfiguration], block)
  }
  // No media gives an empty list, and no first comment `undefined`, whatever the initial form
  // held.
  return { ...form, networks, date: date ?? form.date, firstComment, media: media.map(createMedium) }
}
