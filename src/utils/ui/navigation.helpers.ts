import { type Component, type MaybeRef, unref } from 'vue'

/** An `IonNav`, or the reference that a component keeps to it. */
export type NavigationStack = MaybeRef<{ $el: HTMLIonNavElement } | null | undefined>

/** Completes when the page stands. */
async function navigatePush(stack: NavigationStack, component: Component, props?: Record<string, unknown>) {
  await unref(stack)?.$el.push(component as Parameters<HTMLIonNavElement['push']>[0], props)
}

/** Ionic would queue a second press, and take off another page or throw for want of one. */
function navigatePop(stack: NavigationStack) {
  void unref(stack)?.$el.pop({ skipIfBusy: true })
}

/** Pages inside a modal's own navigation. */
export default { navigatePush, navigatePop }
