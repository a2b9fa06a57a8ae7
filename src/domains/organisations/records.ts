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
  /** The sports fund in yuan. */
  balance: number | string
}

/** The member's application to run an organisation. */
export interface GovAuthRecord {
  /** 1: approved. */
  status: number
  logo: string
  name: string
}

/** The staff's week, per head. */
export interface TeamStatistic {
  count: number
  /** Kilometres. */
  distance: number | string
  step: number
}

export interface GovActivityRecord {
  id: number
  image: string
  /** 1 to come, 2 on. */
  status: number
  status_name: string
  name: string
  /** 1 by mileage, 2 by days, 3 by a total. */
  type: number
  begin_time: string
  end_time: string
  count: number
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
