// A video of 200 MiB on its way up: in how many requests, whether its progress moves, and how the page reads it.

import { copyFileSync, mkdtempSync, rmSync, truncateSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'

const MEBIBYTE = 2 ** 20
const SIZE = 200 * MEBIBYTE
/** A fast line. Over none at all the pieces would be there before the first report of their progress. */
const UPLOAD_PER_SECOND = 40 * MEBIBYTE

/** Runs in the page, and notes every read of more than a mebibyte. The hash is made in a worker. */
function watchReads() {
  // One object shared by the wrapped readers and both observers. The scene fetches it from the
  // window once the upload is over.
  const seen = (window.seen = { asText: 0, asBytes: 0, longestTask: 0, progress: new Set() })
  function watch(owner, method, kind) {
    const real = owner.prototype[method]
    owner.prototype[method] = function (...given) {
      // A Blob's own methods read `this`; a FileReader is handed the blob as its first argument. A
      // slice counts with its own size, not that of the file.
      const { size } = owner === Blob ? this : given[0]
      if (size > 2 ** 20) seen[kind] += size
      return real.apply(this, given)
    }
  }
  for (const method of ['readAsDataURL', 'readAsText', 'readAsBinaryString'])
    watch(FileReader, method, 'asText')
  watch(Blob, 'text', 'asText')
  watch(FileReader, 'readAsArrayBuffer', 'asBytes')
  watch(Blob, 'arrayBuffer', 'asBytes')
  new PerformanceObserver(list => {
    for (const { duration } of list.getEntries()) seen.longestTask = Math.max(seen.longestTask, duration)
  }).observe({ type: 'longtask' })
  // The editor must be open by now, as `observe` throws on null. The set keeps distinct values, so
  // a bar that is set to 40 twice has made one step.
  new MutationObserver(changes => {
    for (const { target } of changes) seen.progress.add(target.getAttribute('aria-valuenow'))
  }).observe(document.querySelector('.post-editor'), { subtree: true, attributeFilter: ['aria-valuenow'] })
}

export default async function ({ app, open }) {
  const folder = mkdtempSync(join(tmpdir(), 'upload-'))
  const video = join(folder, 'large.mov')
  copyFileSync('demo/files/wide.mp4', video)
  // Lengthens the copy with zero bytes to 209,715,200, so the file still begins as a real video
  // does.
  truncateSync(video, SIZE)

  const { page, session, close } = await open({ user: 'marta', remembered: { blogId: 101 } })
  try {
    await page.goto(`${app}/tabs/scheduler/agenda`)
    await page.waitForLoadState('networkidle')
    await page.locator('ion-fab-button').click()
    await page.getByRole('button', { name: 'Add multimedia' }).click()
    // Listening starts before the click and is awaited only later; otherwise the event could pass
    // before anyone waits for it.
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: 'Add videos' }).click()

    let pieces = 0
    // Adding a boolean counts 1 for a matching address and 0 for others.
    page.on('request', request => (pieces += request.url().includes('api/utils/upload')))
    await session.send('Network.enable')
    // Set only after the page has loaded, so just the upload is slowed: 200 MiB at 40 a second
    // take at least five seconds. A throughput of -1 means no limit.
    await session.send('Network.emulateNetworkConditions', {
      offline: false,
      latency: 0,
      downloadThroughput: -1,
      uploadThroughput: UPLOAD_PER_SECOND,
    })
    await page.evaluate(watchReads)
    const start = Date.now()
    await (await chooser).setFiles(video)
    await page.getByText('Upload finished!').waitFor({ timeout: 120_000 })
    // A Set does not survive the way out of the page, so its size is taken inside.
    const seen = await page.evaluate(() => ({ ...window.seen, progress: window.seen.progress.size }))

    const holds = pieces === 4 && seen.progress >= 10 && !seen.asText && !seen.asBytes
    console.log('\nA video of 200 MiB goes up')
    console.log(`  ${Date.now() - start} ms, ${pieces} pieces, ${seen.progress} steps of progress shown`)
    console.log(
      `  read by the page: ${seen.asText / MEBIBYTE} MiB as text, ${seen.asBytes / MEBIBYTE} MiB as bytes`,
    )
    console.log(`  longest task: ${Math.round(seen.longestTask)} ms`)
    console.log(
      `  ${holds ? 'as' : 'NOT AS'} wanted: in pieces, with moving progress, never read by the page`,
    )
  } finally {
    // Runs after a timeout too, so that no browser stays open and no file of 200 MiB is left in
    // the temporary folder.
    await close()
    rmSync(folder, { recursive: true })
  }
}
