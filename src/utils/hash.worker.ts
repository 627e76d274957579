// Hashes a posted file and answers with one message, holding either the hexadecimal `hash` or a
// `failure` text.
addEventListener('message', async ({ data: file }: MessageEvent<Blob>) => {
  try {
    const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', await file.arrayBuffer()))
    postMessage({ hash: Array.from(digest, byte => byte.toString(16).padStart(2, '0')).join('') })
  } catch (error) {
    postMessage({ failure: String(error) })
  }
})
