import type { Component } from 'vue'
import type { RouteMeta } from '@/router/records'
import { lazyModal } from '@/utils/overlays/modals'

/** What a menu entry says about itself when a tap opens a modal: it's fetched along with the screens. */
export function opensModal(load: () => Promise<{ default: Component }>) {
  const { open, preload } = lazyModal(load)
  return { preload, click: () => open() } satisfies RouteMeta
}
