import { type Component, computed, defineComponent, h } from 'vue'
import { t } from '@/plugins/i18n'
import { usePageShown } from '@/utils/ui/usePageShown'

/**
 * The maker of all pages that are one section and nothing else. `build` gives the section's settings, and runs again
 * when something that it read changes: the brand, its plan, the language. A page inside a detail modal gets the
 * tapped row as `data`, which goes to `build` and on to the section.
 */
export const sectionPage =
  <Settings extends object, Row = undefined>(section: Component) =>
  (name: string, titleKey: string, subtitleKey: string, build: (row: Row) => Settings): Component =>
    defineComponent({
      name,
      props: { data: Object },
      setup(props) {
        usePageShown()
        const settings = computed(() => build(props.data as Row))
        // One root: Ionic never shows a page whose attributes don't reach its `IonPage`.
        return () =>
          h(section, {
            title: t(titleKey),
            subtitle: subtitleKey && t(subtitleKey),
            ...(props.data && { data: props.data }),
            ...settings.value,
          })
      },
    })
