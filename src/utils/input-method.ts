/**
 * Whether an input method takes the key for itself, to accept or give up what it composes. In Safari that key comes
 * after the end of the composition, and only its code tells.
 */
export const isComposing = ({ isComposing, keyCode }: KeyboardEvent) => isComposing || keyCode === 229
