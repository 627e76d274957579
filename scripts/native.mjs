// Keeps the native projects in step with the packages: checks them, or with --sync brings them there.
import { execSync } from 'node:child_process'
import { readFileSync, writeFileSync } from 'node:fs'

const sync = process.argv.includes('--sync')
const read = path => readFileSync(path, 'utf8')
const { dependencies, version } = JSON.parse(read('package.json'))

function outOfStep(file, what) {
  console.error(`${file} is out of step (${what}). Run: npm run build && npm run native`)
  process.exitCode = 1
}

// The app compares its own version with the one that the service requires. The stores want a number that grows.
const build = version.split('.').reduce((number, part) => number * 100 + Number(part), 0)
const versions = {
  'android/app/build.gradle': [
    [/(?<=versionName ")[^"]+/g, version],
    [/(?<=versionCode )\d+/g, build],
  ],
  'ios/App/App.xcodeproj/project.pbxproj': [
    [/(?<=MARKETING_VERSION = )[^;]+/g, version],
    [/(?<=CURRENT_PROJECT_VERSION = )[^;]+/g, build],
  ],
}

for (const [file, places] of Object.entries(versions)) {
  const wanted = places.reduce((text, [place, value]) => text.replace(place, value), read(file))
  if (sync) writeFileSync(file, wanted)
  else if (wanted !== read(file)) outOfStep(file, `version ${version}`)
}

// Capacitor's command line wants a newer Node than the rest of the project.
if (sync)
  execSync('npx -y -p node@22 -- node node_modules/@capacitor/cli/bin/capacitor sync', { stdio: 'inherit' })

/** The plug-ins that have code for a platform. */
const pluginsFor = platform =>
  Object.keys(dependencies).filter(
    name => JSON.parse(read(`node_modules/${name}/package.json`)).capacitor?.[platform],
  )

const projects = {
  'android/capacitor.settings.gradle': /node_modules\/((?:@[^/]+\/)?[^/]+)\/android'/g,
  'ios/App/CapApp-SPM/Package.swift': /node_modules\/((?:@[^/]+\/)?[^/"]+)"/g,
}

/** Swift knows a package by its folder's name, which for this one is taken: it's reached through a link. */
const LINKED = ['symlinks/CapacitorFirebaseMessaging', 'node_modules/@capacitor-firebase/messaging']

for (const [file, pattern] of Object.entries(projects)) {
  const wanted = pluginsFor(file.split('/')[0])
  const found = [
    ...read(file)
      .replace(...LINKED)
      .matchAll(pattern),
  ].map(([, name]) => name)
  const different = [
    ...wanted.filter(name => !found.includes(name)),
    ...found.filter(name => !wanted.includes(name)),
  ]
  if (different.length) outOfStep(file, different.join(', '))
}
