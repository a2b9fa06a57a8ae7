import { expect, test } from 'vitest'
import { scheduleDocument } from './scheduleDocument'

const file = 'https://files.test/a.html?lang=zh&token=t1'
const whole = JSON.stringify({ schedule_file: file })
const [start, end] = whole.split('&token=')

test.each([
  ['the whole document', { schedule: whole }, file],
  ['a token that was cut off', { schedule: start!, token: end! }, file],
  ['no schedule', { schedule: 'null' }, ''],
  ['a broken text', { schedule: '{"schedule_file":' }, ''],
  ['nothing', {}, ''],
])('%s', (_name, query, address) => expect(scheduleDocument(query)).toBe(address))
