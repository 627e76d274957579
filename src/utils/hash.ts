/**
 * The file's SHA-256, in lower-case hexadecimal. The platform hashes only what lies whole in memory, and copies it
 * first: on the page's own thread a large video would stop the user's typing for seconds.
 */
export function getHash(file: Blob): Promise<string> {
  const worker = new Worker(new URL('./hash.worker.ts', import.meta.url), { type: 'module' })
  return new Promise<string>((resolve, reject) => {
    worker.onmessage = ({ data }: MessageEvent<{ hash?: string; failure?: string }>) =>
      data.hash ? resolve(data.hash) : reject(new Error(data.failure))
    worker.onerror = () => reject(new Error('The hash of the file could not be computed'))
    worker.postMessage(file)
  }).finally(() => worker.terminate())
}
