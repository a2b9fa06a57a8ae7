import type { Values } from '../call.ts'
import { onReset } from '../records/collection.ts'

const KEPT_REPORTS = 100

/** The last reports of failed requests, newest last. */
export const errorReports: Values[] = []
onReset(() => errorReports.splice(0))

export function keepErrorReport(report: Values) {
  errorReports.push(report)
  errorReports.splice(0, errorReports.length - KEPT_REPORTS)
}
