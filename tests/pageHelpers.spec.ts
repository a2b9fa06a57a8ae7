import { expect, openPage, test } from './appTest.ts'

test('Elements are measured in the page, hidden ones are not', async ({ page, quiet }) => {
  await page.goto('/')
  await page.locator('[data-page]').waitFor()
  await openPage(page, '/packageE/setting/feedback')
  await quiet()
  const boxes = await page.evaluate(async () => {
    const { currentPage } = window.lanling!
    const device = await window.lanling!.device()
    const scope = currentPage()!.instance!
    scope.$el.style = 'display: block; padding: 0'
    scope.$el.innerHTML = `
      <p class="start" style="height:500px;margin:0"></p>
      <p class="mark" style="height:2000px;margin:0"></p>
      <p class="hidden" style="display:none"></p>`
    const mark = await device.CalcDistince(scope, '.mark')
    device.ScrollTo(200)
    return [
      mark && mark.top,
      await device.CalcTopDistince(scope, '.start'),
      await device.CalcDistince(scope, '.hidden'),
      await device.CalcDistince(scope, '.missing'),
    ]
  })
  expect(boxes).toEqual([500, -200, 0, 0])
})
