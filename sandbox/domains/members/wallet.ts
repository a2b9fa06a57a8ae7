/*
 * Shows the wallet's figures and its bills and withdrawals for one month. Both lists pick the
 * month by comparing the start of a time text, so "2024-05" matches "2024-05-17 09:30:00".
 */
import { formatPattern } from '../../../src/values/dates.ts'
import { answers } from '../../answers.ts'
import type { Call } from '../../call.ts'
import { bills } from '../../records/members/bills.ts'
import { walletFigures } from '../../records/members/members.ts'
import { withdrawalRecord, withdrawalsFrom } from '../../records/members/withdrawals.ts'
import { day, newestFirst } from '../../records/seeded.ts'

/**
 * Without a month in the call, the first seven characters of today's date stand in.
 */
const monthOf = (call: Call) => call.text('month') || day().slice(0, 7)

/**
 * Withdrawals keep seconds, while Date wants milliseconds.
 */
const timeText = (seconds: number) => formatPattern(new Date(seconds * 1000), 'yyyy-MM-dd HH:mm:ss')

export default answers({
  new: {
    '/v1/wallet/balance/index': ({ member }) => walletFigures(member),
    '/v1/wallet/record/balance/page': (call) => {
      const { id } = call.member
      const month = monthOf(call)
      const rows = bills.filter(
        ({ member_id, create_time }) => member_id === id && create_time.startsWith(month),
      )
      // `title` goes out as `status_name` and no longer under its own name.
      return call.page(
        newestFirst(rows).map(({ title, ...row }) => ({ ...row, status_name: title })),
        500,
      )
    },
    '/v1/wallet/cash/page': (call) => {
      const month = monthOf(call)
      // The time becomes text before the filter, which needs `startsWith`; set after the spread,
      // it replaces the record's own `create_time`.
      const rows = withdrawalsFrom(`member ${call.member.id}`)
        .map((row) => ({ ...withdrawalRecord(row), create_time: timeText(row.create_time) }))
        .filter(({ create_time }) => create_time.startsWith(month))
      return call.page(rows, 500)
    },
  },
})
