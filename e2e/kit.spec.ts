/*
 * Opens single sections of the kit page, chosen by `section` in the address, and checks what the
 * browser makes of them. It uses Playwright's own `test`, without the app's fixtures.
 */
import { expect, test } from '@playwright/test'

test('texts with markup show it, and run nothing', async ({ page }) => {
  await page.goto('/e2e/kit/?section=SafeHtml')
  await expect(page.getByRole('listitem')).toHaveCount(3)
  await expect(page.getByRole('link', { name: /./ }).first()).toHaveAttribute('rel', /noopener/)

  const hostile = page.locator('.hostile')
  await expect(hostile.locator('strong, b, mark')).toHaveText(['bold', 'found', 'marked'])
  await expect(hostile.locator('script, img, [href^="javascript"]')).toHaveCount(0)
  expect(await page.evaluate(() => 'hacked' in window)).toBe(false)
})

test("a picture of the app's own follows the system's colours", async ({ page }) => {
  await page.goto('/e2e/kit/?section=Media')
  const picture = page.locator('picture img')
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme })
    // `naturalWidth` is 0 until the picture has loaded, and is then returned in place of the
    // address, so a picture that fails to load can't match.
    const shown = () => picture.evaluate((img: HTMLImageElement) => img.naturalWidth && img.currentSrc)
    await expect.poll(shown).toContain(`/${colorScheme}/`)
  }
})
