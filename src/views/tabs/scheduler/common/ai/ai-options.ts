export const AI_ASSISTANT_TONE_OPTIONS = [
  { key: 'FORMAL', icon: '🥸' },
  { key: 'INFORMAL', icon: '😜' },
  { key: 'HUMOROUS', icon: '😁' },
  { key: 'CREATIVE', icon: '🎨' },
  { key: 'POSITIVE', icon: '😊' },
  { key: 'AFFECTIONATE', icon: '😘' },
  { key: 'IRONIC', icon: '😏' },
  { key: 'DRAMATIC', icon: '😱' },
  { key: 'MELANCHOLIC', icon: '🥲' },
  { key: 'DESCRIPTIVE', icon: '📖' },
  { key: 'EDUCATIONAL', icon: '✏' },
  { key: 'SCIENTIFIC', icon: '🧪' },
  { key: 'EMPATHIC', icon: '🤗' },
]

export const AI_ASSISTANT_LENGTH_OPTIONS = ['short', 'medium', 'long']

/** What the texts are for, as the service and the usage events are told. */
export const AI_TARGET = 'scheduler'

/** A generation's settings as the usage events name them: "Formal", "Medium". */
export interface EventConfiguration {
  tone: string
  length: string
}
