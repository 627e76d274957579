// Everything that must hold before a change lands. The last line counts what passed and what failed.
import { spawn } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync } from 'node:fs'
import { ensureChromium } from './chromium.mjs'

const REPORTS = '.build/reports'
// Old reports go first: a run that dies before writing its own would otherwise be counted with the
// figures of the last one.
rmSync(REPORTS, { recursive: true, force: true })
mkdirSync(REPORTS, { recursive: true })

let passed = 0
let failed = 0

/** Runs one check and prints what it said only when it failed. */
async function check(name, command, count = ok => (ok ? [1, 0] : [0, 1])) {
  const started = Date.now()
  const output = []
  // Without an input, a command that asks a question gets an end of file instead of waiting
  // forever.
  const child = spawn(command, { shell: true, stdio: ['ignore', 'pipe', 'pipe'] })
  child.stdout.on('data', chunk => output.push(chunk))
  child.stderr.on('data', chunk => output.push(chunk))
  // `close` comes after both streams have ended, unlike `exit`, so the output is whole. A killed
  // process gives null, which counts as failed.
  const code = await new Promise(resolve => child.on('close', resolve))
  const ok = code === 0
  const [good, bad] = count(ok)
  passed += good
  // A run that broke before its first test must not count as clean.
  failed += ok ? bad : Math.max(bad, 1)
  console.log(`${ok ? '✓' : '✗'} ${name} (${((Date.now() - started) / 1000).toFixed(1)} s)`)
  if (!ok) console.log(Buffer.concat(output).toString())
  return ok
}

/**
 * A missing or broken report gives undefined, and the counters below turn that into zeros. With a
 * failed command, `check` then makes it 0 passed, 1 failed.
 */
const report = file => {
  try {
    return JSON.parse(readFileSync(`${REPORTS}/${file}`, 'utf8'))
  } catch {
    return undefined
  }
}

const countUnit = () => {
  const { numPassedTests = 0, numFailedTests = 0 } = report('unit.json') ?? {}
  return [numPassedTests, numFailedTests]
}

const countJourneys = () => {
  const { expected = 0, flaky = 0, unexpected = 0 } = report('journeys.json')?.stats ?? {}
  // A flaky journey failed first and passed when repeated, so it counts as passed.
  return [expected + flaky, unexpected]
}

/**
 * Not awaited here, so the builds run beside the checks below.
 */
const journeysBuilt = Promise.all([
  check('build for the journeys', 'vite build --mode demo --outDir .build/test --emptyOutDir --bypass-lock'),
  check('release build', 'vite build --outDir .build/release --emptyOutDir --bypass-lock'),
])

// A failed check resolves to false and does not reject, so one failure never cuts the others
// short.
await Promise.all([
  check('format', 'prettier --check .'),
  check('lint', 'eslint .'),
  check('import cycles', 'oxlint --quiet --import-plugin -A all -D import/no-cycle src demo'),
  check('types', 'vue-tsc --noEmit'),
  check('native projects in step', 'node scripts/native.mjs'),
  check(
    'unit tests',
    `vitest run --reporter=default --reporter=json --outputFile.json=${REPORTS}/unit.json`,
    countUnit,
  ),
  journeysBuilt,
])

// After a broken build the journeys are left out; that build has already been counted as failed.
if ((await journeysBuilt).every(Boolean)) {
  ensureChromium()
  await check(
    'journeys',
    `PLAYWRIGHT_JSON_OUTPUT_NAME=${REPORTS}/journeys.json playwright test --reporter=line,json`,
    countJourneys,
  )
}

console.log(`${passed} passed, ${failed} failed`)
process.exitCode = failed ? 1 : 0
