import { addIcons } from 'ionicons'
import * as icons from '@/plugins/glyphs'

/** The glyphs that screens and tables name: `calendarOutline` is drawn as `calendar-outline`. */
export { icons }

addIcons({ ...icons })
