import { addIcons } from 'ionicons'
import {
  calendarOutline,
  fileTrayOutline,
  logoFacebook,
  personCircle,
  settingsOutline,
  statsChartOutline,
} from 'ionicons/icons'

// What the sign-in and the tab bar show. The other glyphs come after the first screen.
addIcons({ calendarOutline, fileTrayOutline, logoFacebook, personCircle, settingsOutline, statsChartOutline })
