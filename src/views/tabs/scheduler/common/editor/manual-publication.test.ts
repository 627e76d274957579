/*
 * Passes a form with one local medium and one that is already on the service to the notice's
 * props, for a network that the brand has connected and for one that it hasn't.
 */
import { expect, it } from 'vitest'
import { INSTAGRAM } from '@/services/settings/brand/helpers/network.helpers'
import { aBrand, aPost } from '@/test/builders'
import { createMedium } from './form'
import { getManualPublicationProps } from './manual-publication'
import { mapScheduledPostToForm } from './mappings'

it('hands over the media as they stand, and the account where there is one', () => {
  const form = mapScheduledPostToForm(aPost({ instagramData: { type: 'REEL' } }))
  form.media = [
    createMedium({ localUrl: new URL('blob:a'), videoCover: { frame: 1500, localUrl: new URL('blob:b') } }),
    createMedium({ localUrl: new URL('blob:c'), url: new URL('https://media.test/c.png') }),
  ]
  const brand = aBrand({ connections: [{ network: INSTAGRAM, accountName: 'lumbre' }] })

  // For the second medium the service's address wins over the local one. The cover has just a
  // local picture, which isn't handed over, so the thumbnail is an empty text.
  expect(getManualPublicationProps('instagram', form, 'Hello', brand)).toMatchObject({
    mediaUrls: ['blob:a', 'https://media.test/c.png'],
    frame: 1500,
    videoThumbnailUrl: '',
    account: 'lumbre',
    igType: 'REEL',
  })
  const { account, igType, bodyText } = getManualPublicationProps('tiktok', form, 'Hello', brand)
  expect([account, igType, bodyText]).toEqual([undefined, undefined, expect.stringContaining('TikTok')])
})
