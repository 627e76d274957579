// Keeps the native projects in step with the packages: checks them, or with --sync brings them there.
import { execSync } from 'node:child_process'
import { readFileSync } from 'node:fs'

if (process.argv.includes('--sync')) {
  // Capacitor's command line wants a newer Node than the rest of the project.
  execSync('npx -y -p node@22 -- node node_modules/@capacitor/cli/bin/capacitor sync', { stdio: 'inherit' })
}

const read = path => readFileSync(path, 'utf8')
const { dependencies } = JSON.parse(read('package.json'))
/** The plug-ins that have code for a platform. */
const pluginsFor = platform =>
  Object.keys(dependencies).filter(
    name => JSON.parse(read(`node_modules/${name}/package.json`)).capacitor?.[platform],
  )

const projects = {
  'android/capacitor.settings.gradle': /node_modules\/((?:@[^/]+\/)?[^/]+)\/android'/g,
  'ios/App/CapApp-SPM/Package.swift': /node_modules\/((?:@[^/]+\/)?[^/"]+)"/g,
}

for (const [file, pattern] of Object.entries(projects)) {
  const wanted = pluginsFor(file.split('/')[0])
  const found = [...read(file).matchAll(pattern)].map(([, name]) => name)
  const different = [
    ...wanted.filter(name => !found.includes(name)),
    ...found.filter(name => !wanted.includes(name)),
  ]
  if (different.length) {
    console.error(`${file} is out of step (${different.join(', ')}). Run: npm run build && npm run native`)
    process.exitCode = 1
  }
}
