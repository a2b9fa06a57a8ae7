import { ref } from 'vue'
import { getYMDDateStr } from '@/values/calendar'

const MINUTE = 60_000

/** The day that it is, as "2026-12-24". It changes at midnight: strips of days then begin anew. */
export const today = ref(getYMDDateStr())

const look = () => void (today.value = getYMDDateStr())

setInterval(look, MINUTE)
// A phone that slept over midnight begins the new day at once, not a minute later.
document.addEventListener('visibilitychange', look)
