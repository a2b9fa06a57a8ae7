/** How far the panel is pulled, in px: 0 is open, `lowest` (below 0) is folded. */
export function pulledPanel(open: boolean, lowest: number, movedUp: number): number {
  const start = open ? 0 : lowest
  return Math.min(0, Math.max(lowest, start + movedUp))
}

/** Whether a panel that is let go there opens. */
export const opensFrom = (pulled: number, lowest: number) => pulled > lowest / 2
