import type { Component } from 'vue'
import type { RouteMeta } from '@/router/records'
import { openModal } from '@/utils/dialogs'

/** What a menu entry says about itself when a tap opens a modal: it's fetched along with the screens. */
export const opensModal = (load: () => Promise<{ default: Component }>) =>
  ({
    preload: load,
    click: async () => void openModal((await load()).default),
  }) satisfies RouteMeta
