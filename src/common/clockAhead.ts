import type { HttpResponse } from '@/runtime/http'

/** How far the phone's clock was ahead of the back end's at an answer, in ms. */
export const clockAheadOf = ({ header: { date } }: HttpResponse): number =>
  date ? Date.now() - Date.parse(date) : 0
