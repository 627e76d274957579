import { addIcons } from 'ionicons'

// What the sign-in and the tab bar show. All other glyphs lie in one big module, which comes after them.
const glyphs = import.meta.glob<string>(
  '/node_modules/ionicons/dist/svg/{calendar-outline,file-tray-outline,logo-facebook,person-circle,settings-outline,stats-chart-outline}.svg',
  { eager: true, query: '?raw', import: 'default' },
)

for (const [path, svg] of Object.entries(glyphs)) {
  const name = path.slice(path.lastIndexOf('/') + 1, -'.svg'.length)
  // To the letter as in the big module, or registering them again would earn a warning.
  addIcons({ [name]: `data:image/svg+xml;utf8,${svg.replaceAll('"', "'")}` })
}
