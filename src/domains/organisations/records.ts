/** The member as one of an organisation's staff. */
export interface GovStaffRecord {
  id: number
  /** The organisation. */
  tenant_id: number
  tenant_name: string
  /** 1 a company. */
  type: number
  logo: string
  username: string
  dept_name: string
  /** The sports fund in yuan, and all that was ever paid into it. */
  balance: number | string
  total_balance: number | string
}

/** The member's application to run an organisation. */
export interface GovAuthRecord {
  /** 1: approved. */
  status: number
  logo: string
  name: string
}

/** An organisation as its manager reads it, and sends it back changed. */
export interface TenantRecord {
  id: number
  logo: string
  name: string
  /** 1 a company. */
  type: number
  province_code: number
  city_code: number
  district_code: number
  address: string
  /** How many work there. */
  count: number
  /** The organisation's sports fund in yuan. */
  balance: number | string
}

export interface GovDepartmentRecord {
  id: number
  tenant_id: number
  name: string
  /** How many work there; only in lists. */
  count?: number
  description?: string
  status?: number
}

/** Somebody in an organisation, as its manager reads it. */
export interface GovMemberRecord {
  /** Absent for somebody new. */
  id?: number
  tenant_id?: number
  dept_id?: number
  /** The name in the organisation. */
  username: string
  /** The job title. */
  poster: string
  /** The staff number. */
  number: string
  mobile: string
  /** 0 unknown, 1 male, 2 female. */
  sex?: number
  avatar?: string
  /** 0 until the person has confirmed, then 1. */
  status?: number
}

/** The staff's week, per head. */
export interface TeamStatistic {
  count: number
  /** Kilometres. */
  distance: number | string
  step: number
}

/** A running activity that an organisation holds for its staff. */
export interface GovActivityRecord {
  id: number
  /** 1 ranked by mileage, 2 by the days on target, 3 by a total target. */
  type: number
  name: string
  tenant_id: number
  image: string
  /** "2026-05-18 00:00:00" */
  begin_time: string
  end_time: string
  /** 1 all staff, 2 the men, 3 the women, 4 who signs up. */
  join_type: number
  /** Whether one may still join once it has begun: 1 yes, 2 no. */
  can_join_type: number
  /** Kilometres that count of one day at most; 0: all. */
  pre_day_distance: number
  /** The fastest and the slowest pace that counts, in seconds a kilometre; 0: no limit. */
  min_speed: number
  max_speed: number
  /** Kilometres of one run that counts; 0: any. */
  pre_min_distance: number
  is_join_show: number
  description: string
  /** What decides between equal results: 1 who was first, 2 the mileage. */
  rank_type: number
  /** Kilometres of a day (type 2) or in all (type 3). */
  need_distance: number
  /** Yuan of the sports fund by place. */
  awards: { balance: number | string; rank: number }[]
  /** 0 taken off, 1 to come, 2 on, 3 over. */
  status: number
  status_name: string
  /** Other than 0: deleted. */
  delete_time?: number | null
  /** Staff who take part. */
  count: number
  /** Set when the member is one of them. */
  is_join?: number | boolean
}

/** A change of a sports fund; its amounts are shown as they come. */
export interface FundRecord {
  id: number
  username: string
  /** The kind of change, and its name. */
  ways: number
  ways_name: string
  money: string
  before: string
  after: string
  memo: string
  create_time: string
  /** 0: none. */
  order_id: number
}

/** An organisation's sports fund, in yuan. */
export interface FundAccountRecord {
  balance: number | string
  /** All that was ever paid in, given to the staff, and spent by them. */
  total_balance: number | string
  total_distribute: number | string
  total_use: number | string
}

/** What an organisation gave its staff in a year; its amounts are shown as they come. */
export interface FundDistributionYear {
  year: number
  total_staff: number
  total_distribute: number | string
  /** The fund's balance; it may be left out. */
  balance?: number | string
  /** What is left of that year's gifts. */
  total: number | string
  avg_distribute: number | string
  total_use: number | string
  avg_use: number | string
}

export interface FriendshipActivityRecord {
  id: number
  thumbnail: string
  status: number
  status_text: string
  name: string
  description?: string
  end_time: string
  total_join: number
}

/** Where the sports fund can be spent. */
export interface FundShopRecord {
  id: number
  name: string
  thumbnail: string
  score?: number | string
  address?: string
  address_name?: string
  /** Kilometres. */
  distance: number | string
  latitude: number
  longitude: number
  /** 0 a venue, 1 a shop; told by the request that found it. */
  is_shop: number
}
