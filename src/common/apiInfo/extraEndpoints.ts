import { filled, optional, required } from './fields'
import type { ApiGroup } from './types'

/** Endpoints that services use beside the catalogue, in its form. */
export const extraEndpoints = {
  /** Withdrawals of a youth club. */
  ClubCashCancel: { url: '/tclub/cash/cancel', data: { id: filled('请选择要取消的提现申请') } },

  MatchNew: {
    SkuList: { url: '/match/sku/lists', params: required('project_id') },
    PlayerList: {
      url: '/match/player/lists',
      params: {
        match_id: { require: true },
        ...optional('project_id', 'unit_id', 'leader_id', 'sku_id', 'page', 'size'),
      },
    },
    PlayerSignUp: {
      url: '/match/player/signUp',
      data: {
        ...required('match_id', 'leader_id', 'unit_id', 'project_id', 'sku_id'),
        ...optional('skuname', 'health_imgs'),
      },
    },
    UnitList: { url: '/match/unit/lists', params: required('match_id') },
    CheckRealName: { url: '/user/profile/checkRealName' },
    ScheduleTimeList: {
      url: '/match/schedule/timeLists',
      params: required('project_id', 'match_id'),
    },
    ScheduleList: {
      url: '/match/schedule/lists',
      params: { ...required('project_id', 'day'), ...optional('page', 'size') },
    },
    LeaderSignUp: {
      url: '/match/leader/signUp',
      data: {
        ...required('match_id', 'unit_id', 'team_name', 'name', 'phone'),
        ...required('coach_name', 'coach_phone'),
      },
    },
  },
} satisfies ApiGroup
