// @vitest-environment node
import { expect, it } from 'vitest'
import { testSandbox } from '../testSandbox.ts'

const { main, send } = testSandbox()
/**
 * The seeded members differ in their school applications: 5 has a refused one, 6 an approved one
 * and 7 none.
 */
const [DEMO, REFUSED, APPROVED, STRANGER] = [1, 5, 6, 7]

const newer = (member: number, path: string, body?: object) =>
  send(member, `/new/api/v1${path}`, body)
/**
 * Plays the platform's part: accept 1 approves what the member has filed and 0 refuses it.
 */
const review = (member: number, accept: 0 | 1) => send(member, '/sandbox/review', { accept })

/**
 * Requests a code for the phone and reads it back from the sandbox's list of sent messages. Each
 * test needs this, as the forms check the code.
 */
async function codeFor(phone: string): Promise<string> {
  await main(0, '/user/Verification_Code/send', { phone, type: 12 })
  const codes: { phone: string; code: string }[] = await send(0, '/sandbox/sms')
  return codes.find((one) => one.phone === phone)!.code
}

const coach = {
  name: '林晓翎',
  teach: 1,
  province_code: '330000',
  auth: ['a', 'b', 'c'],
  label: [1],
}
const school = {
  name: '望潮小学',
  province_code: '330000',
  address: '望潮小学',
  card_imgs: ['a', 'b'],
  license_img: ['c'],
}

it('leaves the review to the platform, whatever the form says', async () => {
  // The form claims to be approved already; the answer must still show a pending application.
  await newer(DEMO, '/cert/instructor/apply', { ...coach, check_status: 2, status: 2 })
  const state = async () => (await newer(DEMO, '/cert/instructor/detail')).data
  expect(await state()).toMatchObject({ check_status: 0, name: '林晓翎' })
  expect(await state()).not.toHaveProperty('status')
  // Code 0 is a refusal: a pending application cannot be filed again.
  expect((await newer(DEMO, '/cert/instructor/apply', coach)).code).toBe(0)
  await review(DEMO, 0)
  expect(await state()).toMatchObject({ check_status: -1 })
  // After a refusal the same call succeeds, because it now corrects the earlier application.
  expect((await newer(DEMO, '/cert/instructor/apply', coach)).code).toBe(1)
  await review(DEMO, 1)
  // An approval is reported as 2 to coaches.
  expect(await state()).toMatchObject({ check_status: 2 })
})

it('gives a school its account once it is approved, and nobody else', async () => {
  const captcha = await codeFor('13800000001')
  const file = (code: string) => newer(DEMO, '/smrx/auth/create', { ...school, captcha: code })
  // The wrong attempt must neither file the application nor spend the real code, which is used
  // next.
  expect((await file('000000')).msg).toBe('验证码错误或已过期')
  expect((await file(captcha)).code).toBe(1)
  const detail = async (member: number) => (await newer(member, '/smrx/auth/detail')).data
  // The employee account stays null until the review has approved the school.
  expect((await detail(DEMO)).employee).toBeNull()
  await review(DEMO, 1)
  expect((await detail(DEMO)).employee).toMatchObject({ mobile: '13800000001' })
  expect(await detail(STRANGER)).toEqual({ venue: null, employee: null })
})

it.each([
  ['a stranger’s', REFUSED, STRANGER, '没有找到该申请'],
  ['an approved', APPROVED, APPROVED, '该申请已通过，无需重新提交'],
])('refuses to correct %s application', async (_whose, owner, sender, msg) => {
  const { data } = await newer(owner, '/smrx/auth/detail')
  // The code has to go to the sender's own number, here 13800000007 for the stranger, because the
  // school form checks it against the signed-in member.
  const mobile = `1380000000${sender}`
  // A valid form and code make sure that the refusal is about the application and not about a
  // field.
  const body = { ...school, id: data.venue.id, captcha: await codeFor(mobile) }
  expect((await newer(sender, '/smrx/auth/update', body)).msg).toBe(msg)
})

it('keeps what a corrected venue leaves out, and names its facilities', async () => {
  const list = await main(DEMO, '/user/message/todoList')
  // Looks the venue up by its kind, so the test does not depend on a fixed id.
  const { id } = list.data.list.find(
    ({ object_type: kind }: { object_type: string }) => kind === '场馆',
  )
  const detail = () => main(DEMO, `/user/message/todoDetail?id=${id}&object_id=${id}&status=-1`)
  const venue = { id, venue_name: '海风球馆', phone_number: '13800000001', image_list: ['a'] }
  expect((await main(DEMO, '/user/re_auth/venue', { ...venue, facility_list: [2] })).code).toBe(1)
  // The landmark was not sent, so it must survive from the stored record. Facility 2 comes back by
  // its name, and status 0 shows the venue under review again.
  expect((await detail()).data).toMatchObject({
    venue_name: '海风球馆',
    facility_list: ['淋浴'],
    landmark: { id: 1 },
    status: 0,
  })
  // The first correction is still waiting, so a second one is refused.
  expect((await main(DEMO, '/user/re_auth/venue', venue)).msg).toMatch('正在审核中')
})

it('answers a corrected association as its form reads it', async () => {
  const id = 5
  const detail = () => main(DEMO, `/user/message/todoDetail?id=${id}&object_id=${id}&status=-1`)
  const { data } = await detail()
  const imgs = ['a', 'b']
  expect((await main(DEMO, '/user/re_auth/club', { ...data, imgs })).code).toBe(1)
  // The images go in as an array but come back as a JSON string, the shape the form reads.
  expect((await detail()).data.imgs).toBe(JSON.stringify(imgs))
})

it('settles a school where it lies, and only with the right code', async () => {
  const captcha = await codeFor('13800000001')
  const form = { type: 0, logo: 'a', name: '望潮小学', mobile: '13800000001', captcha }
  const place = { region: '浙江省/澄屿市/临港区', province_code: 330000, address: '学府路 12号' }
  const settle = async (values: object) => (await main(DEMO, '/gov/auth/add', values)).msg
  // A prompt text in place of a region counts as no region at all.
  expect(await settle({ ...form, ...place, region: '点击以选择地区', province_code: 0 })).toBe(
    '请选择所在地区',
  )
  expect(await settle({ ...form, ...place, address: '点击以选择详细地址' })).toBe('请选择详细地址')
  expect(await settle({ ...form, ...place, captcha: '000000' })).toBe('验证码错误或已过期')
  expect((await main(DEMO, '/gov/auth/add', { ...form, ...place })).code).toBe(1)
  // The older form sends 0 for a school, which is stored as type 4, so the application must be
  // looked up under 4.
  expect((await main(DEMO, '/gov/auth/detail?type=4')).data).toMatchObject({ type: 4, status: 0 })
  // The check for an earlier application runs before the form is read, so the used code does not
  // matter here.
  expect(await settle({ ...form, ...place })).toBe('您已提交过申请')
})
