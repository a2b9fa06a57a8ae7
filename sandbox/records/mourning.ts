import { onReset } from './collection.ts'

let mourning = false
onReset(() => (mourning = false))

/** On a day of mourning the home tab loses its colours. */
export const isMourning = () => mourning

export const switchMourning = () => (mourning = !mourning)
