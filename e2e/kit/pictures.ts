import address from './portrait.svg?url'

/** An account's picture, with a full web address as the service sends it. */
export const portrait = new URL(address, location.href).href
