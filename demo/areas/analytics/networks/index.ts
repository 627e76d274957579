import type { Network } from '../network.ts'
import { facebookAds } from './facebook-ads.ts'
import { facebookGroup } from './facebook-group.ts'
import { facebookPage, facebookReels } from './facebook-page.ts'
import { instagram } from './instagram.ts'

export const networks: Network[] = [instagram, facebookPage, facebookReels, facebookGroup, facebookAds]
