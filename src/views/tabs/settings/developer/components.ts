import type { Component } from 'vue'

type Modules = Record<string, { default: Component }>

// Eagerly, or the build would cut the whole app into one piece per component.
const components: Modules = import.meta.glob('/src/components/**/*.vue', { eager: true })
const views: Modules = import.meta.glob(['/src/views/**/*.vue', '!**/Developer.vue'], { eager: true })

/** Any component of the app by its path in its folder, such as "/tabs/settings/DeviceModal.vue". */
export function findComponent(kind: 'component' | 'view', name: string): Component {
  const path = `/src/${kind}s${name}`
  const modules = kind === 'view' ? views : components
  const found = modules[path] ?? modules[`${path}.vue`]
  if (!found) throw new Error(`There is no ${path}`)
  return found.default
}
