import { LiveUpdate, type ReadyResult } from '@capawesome/capacitor-live-update'
import { currentPage, stack } from './pages.ts'
import { pause } from './pause.ts'

const STEP = 50

/**
 * Tells the shell that the files which it has started work. When it does not hear that in time, it goes back to
 * those that it came with. It answers what ran before, and whether it has taken that back.
 */
export async function confirmStart(): Promise<ReadyResult> {
  do await pause(STEP)
  while (!isWorking())
  return LiveUpdate.ready()
}

/** An app that has been put away draws nothing, and is given the benefit of the doubt. */
function isWorking(): boolean {
  if ([...stack.tabs, ...stack.above].some(({ failed }) => failed)) return false
  return document.hidden || Boolean(currentPage()?.instance)
}
