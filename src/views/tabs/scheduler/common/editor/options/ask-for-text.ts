/*
 * Puts a single input into an alert with a cancel and an add button, and reads its value by name
 * once the alert has closed.
 */
import type { AlertInput } from '@ionic/vue'
import { t } from '@/plugins/i18n'
import { cancelButton, openAlert } from '@/utils/overlays/dialogs'

interface Question {
  header: string
  subtitle?: string
  message?: string
  input: AlertInput & { name: string }
}

/** What the user typed to add, trimmed. Nothing after a cancel. */
export async function askForText({ header, subtitle = '', message = '', input }: Question) {
  const buttons = [cancelButton(), { text: t('common.actions.add'), role: 'confirm' }]
  const { role, data } = await openAlert(header, subtitle, message, buttons, true, [input])
  // Blanks alone come back as an empty string, not as undefined.
  return role === 'confirm' ? data?.values?.[input.name]?.trim() : undefined
}
