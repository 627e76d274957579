import { useForm } from 'vee-validate'
import { computed } from 'vue'
import { object, string } from 'yup'
import { noSpacesOnly } from '@/utils/validation/checks'

const requiredText = string().required().test(noSpacesOnly)

/**
 * A form of text inputs that each need a text. `valid` says whether all have one; `submit` is for the form's own
 * event and for the Enter key of its last input.
 */
export function useTextForm<Name extends string>(
  names: readonly Name[],
  onSubmit: (texts: Record<Name, string>) => unknown,
) {
  const { meta, setValues, validate, resetForm } = useForm({
    validationSchema: object(Object.fromEntries(names.map(name => [name, requiredText]))),
  })

  async function submit(event: Event) {
    const form = (event.target as HTMLElement).closest('form')
    if (!form) return
    // What the inputs show counts, also when a password manager put it there without a word.
    const shown = new FormData(form)
    const texts = Object.fromEntries(names.map(name => [name, String(shown.get(name) ?? '')]))
    setValues(texts, false)
    if ((await validate()).valid) await onSubmit(texts as Record<Name, string>)
  }

  return { submit, valid: computed(() => meta.value.valid), reset: () => resetForm() }
}
