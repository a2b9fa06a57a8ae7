import { reactive } from 'vue'

/** The texts on the tabs, by position from 0. */
export const tabBadges = reactive<Record<number, string>>({})

export function setTabBadge(position: number, text: string): void {
  tabBadges[position] = text
}

export function removeTabBadge(position: number): void {
  delete tabBadges[position]
}
