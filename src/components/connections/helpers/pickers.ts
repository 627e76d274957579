import type { Component } from 'vue'
import type { ConnectionAttempt } from '@/services/connections/ConnectionAttempt'
import { connectionsService } from '@/services/connections/ConnectionsService'
import { openModal } from '@/utils/overlays/modals'

/** The identifier that the picker closes with, once whatever it began has ended, too. */
export async function openAccountPicker(attempt: ConnectionAttempt, picker: Component, props: object) {
  const id = await openModal<string>(picker, { attempt, ...props })
  await connectionsService.settled()
  return id
}
