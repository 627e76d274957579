import { type Component, type MaybeRef, unref } from 'vue'

/** An `IonNav`, or the reference that a component keeps to it. */
export type NavigationStack = MaybeRef<{ $el: HTMLIonNavElement } | null | undefined>

function navigatePush(stack: NavigationStack, component: Component, props?: Record<string, unknown>) {
  void unref(stack)?.$el.push(component as Parameters<HTMLIonNavElement['push']>[0], props)
}

function navigatePop(stack: NavigationStack) {
  void unref(stack)?.$el.pop()
}

/** Pages inside a modal's own navigation. */
export default { navigatePush, navigatePop }
