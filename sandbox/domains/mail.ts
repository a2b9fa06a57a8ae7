/*
 * Lists the calling member's letters page by page and marks them as read; readmaillnum counts the
 * read ones among all letters, not just those on the page.
 */
import { answers } from '../answers.ts'
import { lettersOf, readAllLetters } from '../records/letters.ts'

export default answers({
  main: {
    '/push/zqmail_control/ZqmailList': (call) => {
      const letters = lettersOf(call.member)
      const readmaillnum = letters.filter(({ readtime }) => readtime).length
      return { datalist: call.dataPage(letters), readmaillnum }
    },
    '/push/Zqmail_Control/SetReadStaus': (call) => readAllLetters(call.member),
  },
})
