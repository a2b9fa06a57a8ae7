// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import type { ChosenPlace } from '@/runtime/map/placeChooser'
import { noRegion } from '@/domains/applications/records'
import { applicantFault } from './applicant'
import { clubApplyRecord, clubCheckInfo, clubFault, type ClubInfo } from './clubApplication'
import { coachApplyRecord, coachFault } from './coachApplication'
import { certificateFault, personFault, socialCheckInfo } from './socialApplication'
import { expectOrder } from './expectOrder'
import { emptyUnit, organisationCheckInfo, organisationFault, schoolFault } from './unitApplication'

/**
 * `coachFault` and `clubFault` look at `province_code` alone, so the region's names can stay as
 * `noRegion` has them.
 */
const region = {
  ...noRegion,
  province_code: '330000',
  city_code: '330900',
  district_code: '330902',
}
/**
 * Name and address differ, so a record that swapped the two would be noticed.
 */
const place: ChosenPlace = {
  name: '体育中心',
  address: '海天大道 618号',
  latitude: 30,
  longitude: 122,
}
const card = { idName: '林晓翎', idNum: '330902199206150020', idPic1: 'front', idPic2: 'back' }
const member = { id: 1, sex: 2, birthday: '1992-06-15', mobile: '13800000001', avatar: 'me' }

it('checks who applies as a coach or for a club', () => {
  // One flat form is passed as both member and card. The steps add up and run against the order of
  // the checks: when `mobile` goes, the card is still faulty, but the mobile's message wins
  // because it is checked earlier. A name of one space counts as missing.
  expectOrder((form) => applicantFault({ member: form, card: form }), { ...member, ...card }, [
    [{ idName: ' ' }, '请输入身份证姓名'],
    [{ idNum: '' }, '请输入身份证号码'],
    [{ idPic2: '' }, '请上传身份证国徽页'],
    [{ idPic1: '' }, '请上传身份证头像页'],
    [{ mobile: '' }, '您未拉取您的手机号码信息'],
    [{ birthday: '' }, '您未拉取您的生日信息'],
    [{ sex: 0 }, '您未拉取您的性别信息'],
    [{ id: undefined }, '您未拉取澜翎账号'],
  ])
})

it('checks a coach, and sends the place’s name as the address', () => {
  const coach = { cert: 'cert', typeid: 3, region, place, skills: [4, 2] }
  // An empty array is truthy in itself; the skills fail because `coachFault` checks their length,
  // here 0.
  expectOrder(coachFault, coach, [
    [{ place: undefined }, '请选择详细地址'],
    [{ typeid: '' }, '请选择服务类型'],
    [{ skills: [] }, '请选择技能标签'],
    [{ region: noRegion }, '请选择服务区域'],
    [{ cert: '' }, '请上传教练证'],
  ])
  // The place's `name` goes into `address` and its `address` into `address_name`; the certificate
  // leads the pictures in `auth`.
  expect(coachApplyRecord({ member, card }, coach)).toMatchObject({
    auth: ['cert', 'front', 'back'],
    address: '体育中心',
    address_name: '海天大道 618号',
    label: [4, 2],
  })
})

/**
 * The description is empty and the club still passes, since `clubFault` asks neither for it nor
 * for the fee.
 */
const club: ClubInfo = {
  sportTypeId: 3,
  region,
  joinType: 3,
  fee: '120',
  address: place,
  clubName: '海岸线跑团',
  describe: '',
}

it('checks a club', () => {
  const papers = { cert: 'cert', avatar: 'avatar' }
  expectOrder((form) => clubFault(form, form), { ...club, ...papers }, [
    [{ avatar: '' }, '请选择俱乐部头像'],
    [{ clubName: '' }, '请输入俱乐部名称'],
    [{ address: undefined }, '请选择详细地址'],
    [{ joinType: '' }, '请选择入会方式'],
    [{ region: noRegion }, '请选择服务区域'],
    [{ sportTypeId: '' }, '请选择服务类型'],
    [{ cert: '' }, '请上传机构证明'],
  ])
})

it('sends a club’s fee only where members pay to join', () => {
  const record = (joinType: number) =>
    clubApplyRecord(
      { member, card },
      { ...club, joinType },
      { cert: 'c', avatar: 'a' },
      { type: '2' },
    )
  // Join type 3 keeps the fee of '120'; with type 1 the same fee is replaced by ''.
  expect(record(3).dues).toBe('120')
  expect(record(1)).toMatchObject({ dues: '', join_type: 1, type: '2', address: '体育中心' })
})

it('checks a social instructor and the certificate', () => {
  const person = { ...card, avatar: 'me', username: '林晓翎', sex: 2, birthday: '1992-06-15' }
  expectOrder((form) => personFault(form, form), person, [
    [{ idName: '' }, '请上输入身份证姓名'],
    [{ idPic2: '' }, '请上传身份证'],
    [{ birthday: '' }, '请输入出生日期'],
    [{ sex: 0 }, '请选择性别'],
    [{ username: ' ' }, '请输入姓名'],
    [{ avatar: '' }, '请上传头像'],
  ])
  const certificate = {
    level: '1',
    sport_id: 2,
    area: '330000',
    issue_time: '2024-05-18',
    cover: 'cover',
    inner: 'inner',
  }
  expectOrder(certificateFault, certificate, [
    [{ inner: '' }, '请上传证书反面'],
    [{ cover: '' }, '请上传证书正面'],
    [{ issue_time: '' }, '请选择颁证日期'],
    [{ area: '' }, '请选择指导地区'],
    [{ sport_id: '' }, '请选择指导项目'],
    [{ level: '' }, '请选择认证等级'],
  ])
})

it('checks an organisation and a school', () => {
  const unit = {
    ...emptyUnit(2),
    logo: 'logo',
    name: '文化馆',
    address: '文化馆',
    captcha: '123456',
  }
  const complete = { ...unit, province_code: '330000' }
  // The third argument is the word that the messages put before the field, as in '请输入政府单位名称'.
  expectOrder((form) => organisationFault(form, form, '政府单位'), complete, [
    [{ captcha: '' }, '未填写验证码'],
    [{ address: '' }, '请选择政府单位详细地址'],
    [{ province_code: '' }, '请选择政府单位所在地区'],
    [{ name: '' }, '请输入政府单位名称'],
    [{ logo: '' }, '请上传政府单位LOGO'],
  ])
  const papers = { license: 'license', front: 'front', back: 'back' }
  // The logo is empty from the start and the form must still pass, so a school is not asked for
  // one.
  expectOrder((form) => schoolFault(form, form, form), { ...complete, ...papers, logo: '' }, [
    [{ license: '' }, '请上传营业执照等信息'],
    [{ back: '' }, '请上传身份证反面'],
    [{ front: '' }, '请上传身份证正面'],
    [{ captcha: '' }, '未填写验证码'],
    [{ address: '' }, '请选择市民入校详细地址'],
    [{ province_code: '' }, '请选择市民入校所在地区'],
    [{ name: '' }, '请输入市民入校名称'],
  ])
})

// Clubs count 0, 1, 2 where organisations and instructors count -1, 0, 1; in `check_status`
// waiting is 1 and approved is 2. A club's status 3 has no entry among the codes and falls back to
// 1. A refused club carries its -1 in `check_status`, a refused organisation or instructor in
// `status`.
it.each([
  ['a refused club', clubCheckInfo({ status: 0 }), { check_status: -1 }],
  ['a waiting club', clubCheckInfo({ status: 1 }), { check_status: 1 }],
  ['an approved club', clubCheckInfo({ status: 2 }), { check_status: 2 }],
  ['a club in another state', clubCheckInfo({ status: 3 }), { check_status: 1 }],
  ['a refused organisation', organisationCheckInfo(-1), { status: -1 }],
  ['a waiting organisation', organisationCheckInfo(0), { status: 0, check_status: 1 }],
  ['an approved organisation', organisationCheckInfo(1), { status: 1, check_status: 2 }],
  ['a refused instructor', socialCheckInfo({ status: -1 }), { status: -1 }],
  ['a waiting instructor', socialCheckInfo({ status: 0 }), { status: 0, check_status: 1 }],
  [
    'an approved instructor',
    socialCheckInfo({ status: 1, update_time: 'then' }),
    { status: 1, check_status: 2, update_time: 'then' },
  ],
])('hands the state of %s to the panel', (_who, handed, expected) => {
  // `toEqual` passes over keys whose value is undefined, so a state with an undefined
  // `update_time` would still match.
  expect(handed).toEqual(expected)
})
