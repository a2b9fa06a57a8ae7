/*
 * Keeps the latest posted error reports in memory, for other modules to read.
 */
import type { Values } from '../call.ts'
import { onReset } from '../records/collection.ts'
import { jsonService } from './service.ts'

const KEPT_REPORTS = 100

/** The last reports of failed requests, newest last. */
export const errorReports: Values[] = []
onReset(() => errorReports.splice(0))

export const errorWebhook = jsonService({
  '': (call) => {
    errorReports.push(call.values)
    // With 101 reports one goes from the front; a negative count removes none.
    errorReports.splice(0, errorReports.length - KEPT_REPORTS)
    return { code: 0 }
  },
})
