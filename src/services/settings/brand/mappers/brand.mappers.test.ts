/*
 * Checks the way from a raw brand to the app's Brand, for a brand in full and for an entry of the
 * brand list. The raw data runs through the real helpers and catalogue, nothing being mocked, so a
 * change in the order of networks, in the kinds or in the built addresses shows up here. One
 * fixture connects everything; the other tests start from a bare brand and add the few fields they
 * are about.
 */
import { describe, expect, it } from 'vitest'
import { FACEBOOK, LINKED_IN } from '@/services/settings/brand/helpers/network.helpers'
import { getBrandAuthorization, getBrandConnection } from '@/services/settings/brand/helpers/brand.helpers'
import type { PublicBlogRaw } from '@/services/settings/brand/models'
import { mapPublicBlogLiteRawToBrand, mapPublicBlogRawToBrand } from './brand.mappers'

/**
 * The defaults set no connection field, so a test sees just the connections that its own fields
 * bring about.
 */
const aRaw = (fields: Partial<PublicBlogRaw> = {}): PublicBlogRaw => ({
  id: 42,
  label: 'Café',
  isShared: false,
  role: 'OWNER',
  timezone: 'America/New_York',
  ...fields,
})

/**
 * Has a field for each network, both Facebook accounts and a feed. Neither tiktokAccountType nor
 * pinterestBusiness is set, so those two accounts count as personal, while the organization in
 * linkedinCompany makes a company.
 */
const everything = aRaw({
  url: 'https://www.cafe.test/menu',
  facebook: 'Café page',
  facebookPageId: '11',
  facebookGroup: 'Café group',
  facebookGroupId: '12',
  fbUserId: '1',
  fbBusinessId: '13',
  instagram: 'cafe',
  twitter: 'cafe',
  linkedinCompany: 'urn:li:organization:77',
  gmb: 'location',
  pinterest: 'cafe',
  tiktok: 'cafe',
  youtube: 'UC1',
  twitch: '14',
  facebookAds: '15',
  adwords: '16',
  tiktokads: '17',
  feedRss: 'https://cafe.test/feed',
})

describe('a brand in full', () => {
  // Puts the network's key in place of the network object, so that the expected connections can be
  // written as plain fields. Everything else stays as it was mapped.
  const connections = (fields: Partial<PublicBlogRaw>) =>
    mapPublicBlogRawToBrand(aRaw(fields)).connections.map(({ network, ...details }) => ({
      network: network.key,
      ...details,
    }))

  it('lists its connections in the catalogue’s order, the Facebook page before the group', () => {
    const brand = mapPublicBlogRawToBrand(everything)
    expect(
      brand.connections.map(({ network, kind }) => (kind ? `${network.key} ${kind}` : network.key)),
    ).toEqual([
      'web',
      'facebook page',
      'facebook group',
      'instagram',
      'twitter',
      'linkedin company',
      'pinterest personal',
      'tiktok personal',
      'gmb',
      'youtube',
      'twitch',
      'facebookAds',
      'googleAds',
      'tiktokAds',
    ])
    // Without a kind the lookup stops at the first Facebook connection, so this relies on the page
    // standing before the group.
    expect(getBrandConnection(brand, FACEBOOK)).toMatchObject({ kind: 'page', identifier: '11' })
  })

  // Each row holds a title, the raw fields added to the bare brand and the one connection they
  // must give.
  it.each<[string, Partial<PublicBlogRaw>, object]>([
    [
      'a web site by its short name, with a favicon',
      { url: 'https://www.cafe.test/menu' },
      {
        network: 'web',
        accountName: 'cafe.test/menu',
        identifier: 'cafe.test/menu',
        avatarUrl: 'https://www.google.com/s2/favicons?sz=48&domain=https://www.cafe.test/menu',
        externalUrl: 'https://www.cafe.test/menu',
      },
    ],
    [
      'a Facebook page without its identifier, hence without a link',
      { facebook: 'Café', facebookPageId: null },
      { network: 'facebook', kind: 'page', accountName: 'Café' },
    ],
    [
      'a personal LinkedIn profile',
      { linkedinCompany: 'urn:li:person:a1', inUserId: 'a1', linkedInUserProfileURL: 'https://profile.test' },
      { network: 'linkedin', kind: 'personal', identifier: 'a1', externalUrl: 'https://profile.test' },
    ],
    [
      'a LinkedIn company page',
      { linkedinCompany: 'urn:li:organization:77' },
      { network: 'linkedin', kind: 'company', externalUrl: 'https://www.linkedin.com/company/77' },
    ],
    [
      'a LinkedIn company page without a number',
      { linkedinCompany: 'urn:li:organization:x7' },
      { network: 'linkedin', kind: 'company', externalUrl: 'https://www.linkedin.com/company/' },
    ],
    [
      'a business account on TikTok',
      { tiktok: 'cafe', tiktokAccountType: 'BUSINESS' },
      { network: 'tiktok', kind: 'company', accountName: 'cafe', identifier: 'cafe' },
    ],
    [
      'a business account on Pinterest',
      { pinterest: 'cafe', pinterestBusiness: { id: 1 } },
      {
        network: 'pinterest',
        kind: 'company',
        accountName: 'cafe',
        identifier: 'cafe',
        externalUrl: 'https://www.pinterest.com/cafe',
      },
    ],
    [
      'a Google location by its user where it has neither name nor address',
      { gmb: 'location', gmbAccountName: null, gmbAddress: null, gmbUserId: 'g1', picture: 'https://p.test' },
      { network: 'gmb', accountName: 'g1', identifier: 'g1', avatarUrl: 'https://p.test' },
    ],
    [
      'a YouTube channel whose name has blanks',
      { youtube: 'UC1', youtubeChannelName: 'The+Café+Channel' },
      {
        network: 'youtube',
        accountName: 'The Café Channel',
        identifier: 'UC1',
        externalUrl: 'https://www.youtube.com/channel/UC1',
      },
    ],
  ])('shows %s', (_case, fields, connection) => {
    // toStrictEqual also fails on a key that is present but undefined. It thus proves that missing
    // details are removed, and that the fields make no second connection.
    expect(connections(fields)).toStrictEqual([connection])
  })

  it('takes neither a missing web site nor a feed for a connection', () => {
    // This url is the four-letter text 'null', which has to count as no site just as a real null
    // does.
    expect(connections({ url: 'null', feedRss: 'https://cafe.test/feed' })).toEqual([])
    expect(connections({ url: null })).toEqual([])
  })

  it('knows the networks that are signed in but have no account yet', () => {
    // Two user identifiers and one TikTok account make five authorizations but a single
    // connection: being signed in does not yet mean having an account.
    const brand = mapPublicBlogRawToBrand(aRaw({ fbUserId: '1', inUserId: '2', tiktok: 'cafe' }))
    expect(brand.authorizations).toEqual(['facebook', 'instagram', 'linkedin', 'tiktok', 'facebookAds'])
    expect(brand.connections.map(({ network }) => network.key)).toEqual(['tiktok'])
    expect(getBrandAuthorization(brand, LINKED_IN)).toBe('linkedin')
  })
})

describe('an entry of the brand list', () => {
  it('has the networks of the full brand, each once and without kind', () => {
    const full = mapPublicBlogRawToBrand(everything)
    const lite = mapPublicBlogLiteRawToBrand(everything)
    // The full brand has fourteen connections over thirteen networks, since Facebook appears as
    // page and as group. The Set drops the second Facebook by object identity and keeps the order
    // of first appearance.
    expect(lite.connections).toStrictEqual(
      [...new Set(full.connections.map(({ network }) => network))].map(network => ({ network })),
    )
    // An entry of the list has no authorizations at all, so even Facebook, signed in within the
    // same raw data, finds nothing.
    expect(getBrandAuthorization(lite, FACEBOOK)).toBeUndefined()
  })

  // A Facebook group without a page and a TikTok business account must each still count as one
  // connection in the list.
  it.each<Partial<PublicBlogRaw>>([
    { facebookGroupId: '12' },
    { tiktok: 'cafe', tiktokAccountType: 'BUSINESS' },
  ])('is connected by %o alone', fields =>
    expect(mapPublicBlogLiteRawToBrand(aRaw(fields)).connections).toHaveLength(1),
  )
})

// The brand's own zone wins, then the account's, then the one of BRAND_NULL. Both mappers have to
// agree on this.
it.each([
  ['America/New_York', 'Asia/Tokyo', 'America/New_York'],
  [null, 'Asia/Tokyo', 'Asia/Tokyo'],
  [null, null, 'Europe/Madrid'],
])('the zone %s with the account’s zone %s makes %s', (timezone, fallback, expected) => {
  expect(mapPublicBlogRawToBrand(aRaw({ timezone }), fallback).timezone).toBe(expected)
  expect(mapPublicBlogLiteRawToBrand(aRaw({ timezone }), fallback).timezone).toBe(expected)
})
