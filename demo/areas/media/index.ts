/*
 * Joins four routers into one, each mounted at the root because its routes name their full paths.
 */
import { Hono } from 'hono'
import type { DemoEnv } from '../../access.ts'
import { hosts } from './hosts.ts'
import { linkPreviews } from './link-previews.ts'
import { stock } from './stock.ts'
import { uploads } from './uploads.ts'

export const media = new Hono<DemoEnv>()
  .route('/', uploads)
  .route('/', hosts)
  .route('/', stock)
  .route('/', linkPreviews)
