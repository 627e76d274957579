import type { Component } from 'vue'
import navigation, { type NavigationStack } from '@/utils/ui/navigation.helpers'
import { useOperation } from '@/utils/ui/operations/useOperation'

/** Opens a page of the report's modal, one at a time: Ionic would queue a second for a double tap. */
export function useConfigPage(stack: () => NavigationStack) {
  const { run } = useOperation((push: () => Promise<void>) => push())
  return (page: Component, props: object) =>
    run(() => navigation.navigatePush(stack(), page, { ...props, ionNavRef: stack() }))
}
