/*
 * Covers the look an app takes: the platform a stored choice forces, the major number of the OS
 * version, and colour variables read from the body's style.
 */
import { expect, it } from 'vitest'
import { getOsMajorVersion } from '@/platform/device'
import { stgDeveloperData } from '@/store/StorageManager'
import { hexToRGBA, namedColorToHexColor } from '@/utils/colors'
import { isPlatformUI } from './platform-ui'

it('takes the look that a developer chose', async () => {
  await stgDeveloperData.set({ options: { mode: 'ios' } })
  expect([await isPlatformUI('ios'), await isPlatformUI('android')]).toEqual([true, false])
})

it.each([
  ['17.2.1', 17],
  ['9', 9],
  ['', undefined],
])('reads the version %s', (osVersion, major) => expect(getOsMajorVersion({ osVersion })).toBe(major))

// `medium` has only the framework's variable, so that one answers; `none` has neither and gives an
// empty text. Opacity is in percent: 50 becomes 0.5.
it('finds the product colour before the framework one', () => {
  document.body.style.cssText =
    '--qv-color-blue: #0000ff; --ion-color-blue: #000; --ion-color-medium: #999999'
  expect(['blue', 'medium', 'none'].map(namedColorToHexColor)).toEqual(['#0000ff', '#999999', ''])
  expect(hexToRGBA('#ff0000', 50)).toBe('rgba(255,0,0,0.5)')
})
