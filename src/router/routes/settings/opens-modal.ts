import type { Component } from 'vue'
import type { RouteMeta } from '@/router/records'
import { openModal } from '@/utils/dialogs'
import { ignoreEarlyTaps } from '@/utils/overlay-shield'

/** What a menu entry says about itself when a tap opens a modal: it's fetched along with the screens. */
export const opensModal = (load: () => Promise<{ default: Component }>) =>
  ({
    preload: load,
    async click() {
      ignoreEarlyTaps()
      void openModal((await load()).default)
    },
  }) satisfies RouteMeta
