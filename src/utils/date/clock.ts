import { useIntervalFn } from '@vueuse/core'
import { millisecondsInMinute } from 'date-fns/constants'
import { shallowRef } from 'vue'

const minute = shallowRef(0)
// A locked phone and a sleeping computer stop their timers: a long one would be late by as much after them.
useIntervalFn(() => {
  minute.value = Math.floor(Date.now() / millisecondsInMinute)
}, 1000)

/** The present moment, for what stays on the screen: whatever is drawn with it follows the clock, to the minute. */
export function currentTime(): number {
  void minute.value
  return Date.now()
}
