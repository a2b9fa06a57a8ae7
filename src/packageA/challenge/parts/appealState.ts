/** How an appeal stands, by its status; whatever else there may be has been dealt with. */
const states = {
  0: { label: '待受理', type: 'success' },
  1: { label: '已受理', type: 'warning' },
  '-1': { label: '已驳回', type: 'danger' },
} as const

export const appealStateOf = (status = 0) =>
  states[status as keyof typeof states] ?? ({ label: '已处理', type: 'default' } as const)
