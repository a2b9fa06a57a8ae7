import settings from '@settings'
import { expect, it } from 'vitest'
import { config } from './config'

it('holds every named address once', () => {
  expect(Object.keys(config)).toHaveLength(383)
})

it.each([
  ['getCourseCollectList', `${settings.host}/user/Favorites/courseList`],
  ['orderDetail', `${settings.baseHost}/api/v1/order/detail`],
  ['updateNotify', `${settings.baseHost}/common/v1/app/updateNotify`],
  ['checkAppUpdate', `${settings.wwwHost}/api/common/checkVersion`],
  ['chatHistory', `${settings.imApi}/v1/msg/lists`],
  ['ClubDetails', '/v1/home/club/details'],
] as const)('gives %s', (name, address) => {
  expect(config[name]).toBe(address)
})
