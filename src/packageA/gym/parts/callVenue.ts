import { callPhone } from '@/runtime/phone'
import { showToast } from '@/runtime/prompts'

/** Dials a venue's number, or says that there is none. */
export function callVenue(number?: string): void {
  if (number) callPhone(number)
  else void showToast('场馆没有留下电话')
}
