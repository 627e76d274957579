/** The header of HTTP Basic credentials, from UTF-8: `btoa` alone refuses or garbles names outside Latin-1. */
export function basicAuthorization(user: string, password: string) {
  const bytes = new TextEncoder().encode(`${user}:${password}`)
  return `Basic ${btoa(String.fromCharCode(...bytes))}`
}
