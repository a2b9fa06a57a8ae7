import { expect, relaunch, shownPage, test } from './appTest.ts'
import { addressOf } from './pageGroups.ts'

test.use({ loggedIn: true })

for (const [from, title, to] of [
  ['packageA/gym/VenueMember/VenueMember', '三分不中就投五分', 'packageE/timeline'],
  ['packageC/topic/ranking', '澜小翎', 'packageE/timeline'],
  ['packageA/coach/list', '陈建涛', 'packageA/coach/detail'],
  ['packageE/order/list', '翎动羽毛球馆', 'packageE/order/detail'],
  ['packageB/search/search', '澄屿市太极拳协会', 'packageB/club/detail'],
] as const) {
  test(`the title of a row is its button for those who hear it: ${from}`, async ({ page }) => {
    await page.goto('/')
    await page.waitForFunction(() => window.lanling)
    await relaunch(page, addressOf(from))
    const button = shownPage(page).getByRole('button', { name: title }).first()

    await button.hover()
    await page.mouse.down()
    const pressed = await button.evaluate((element) => {
      const row = element.closest('[data-tap]')!
      return [getComputedStyle(element).opacity, Number(getComputedStyle(row).opacity) < 1]
    })
    expect(pressed, 'the row dims as a whole').toEqual(['1', true])
    await page.mouse.move(0, 0)
    await page.mouse.up()

    // A screen reader's click comes without a finger.
    await button.dispatchEvent('click')
    await expect(shownPage(page)).toHaveAttribute('data-page', to)
    await expect(page.locator('[data-page]')).toHaveCount(2)
    await page.goBack()
    await expect(button).toBeFocused()
  })
}
