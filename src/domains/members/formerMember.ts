import { RUN_KEYS } from '@/domains/runs/savedRun'

/** What belongs to the phone, runs that wait for their runner, and purchases that wait for their member. */
export const KEPT_AFTER_LOGOUT = [
  'sportList',
  'ZIR_Region',
  'login_pic_local',
  'loading_pic_local',
  'unseen_orders',
  ...RUN_KEYS,
]
