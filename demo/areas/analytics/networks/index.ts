/*
 * Gathers the network definitions into one list, so that other code can go through them without
 * knowing the modules.
 */
import type { Network } from '../network.ts'
import { facebookAds } from './facebook-ads.ts'
import { facebookGroup } from './facebook-group.ts'
import { facebookPage, facebookReels } from './facebook-page.ts'
import { gmb } from './gmb.ts'
import { googleAds } from './google-ads.ts'
import { instagram } from './instagram.ts'
import { linkedin } from './linkedin.ts'
import { pinterest } from './pinterest.ts'
import { tiktokAds } from './tiktok-ads.ts'
import { tiktok } from './tiktok.ts'
import { twitch } from './twitch.ts'
import { twitter } from './twitter.ts'
import { web } from './web.ts'
import { youtube } from './youtube.ts'

/**
 * A new network needs both an import and an entry here to be found through the list. One module
 * may supply several entries, as the Facebook page one does.
 */
export const networks: Network[] = [
  instagram,
  twitter,
  facebookPage,
  facebookReels,
  facebookGroup,
  facebookAds,
  gmb,
  googleAds,
  linkedin,
  pinterest,
  tiktok,
  tiktokAds,
  web,
  youtube,
  twitch,
]
