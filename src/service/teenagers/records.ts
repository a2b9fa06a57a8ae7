/** What the youth section's answers hold. Times are Unix seconds unless said otherwise. */
export type Id = number | string

/** A student: one of the member's children. */
export interface ChildRecord {
  id: number
  full_name: string
  /** Stands in for it in older records. */
  real_name?: string
  avatar: string
  school: string
  grade: string
  class: string
  /** How the student stands, in words. */
  state: string
  has_face: number
  /** In a list that was asked for a club: whether the student belongs to it. */
  in_club?: number
}

export interface ChildDetail extends ChildRecord {
  /** 1 a boy, 2 a girl. */
  sex: number
  id_card: string
  /** In centimetres. */
  height: number | null
  /** In kilograms. */
  weight: number | null
  birthday: string
}

export interface SchoolCategory {
  value: number
  name: string
}

export interface HealthReport {
  id: number
  /** What was found; 0 is healthy. */
  type: number
  type_name: string
  create_time: string
  report_time: string
  from_area: string
  from_name: string
  is_read: number
  member_child?: ChildDetail
}

export interface HealthExpert {
  id: number
  avatar: string
  username: string
  hospital: string
}

export interface HomeworkRule {
  all_times: number
  /** Of each run, in kilometres. */
  distance: number
  /** From the fast to the slow end, in seconds a kilometre. */
  min_speed: number
  max_speed: number
}

/** Runs that a student has as homework. */
export interface HomeworkRecord {
  id: number
  name: string
  /** The deadline, as it is shown. */
  end_time: string
  completed_num: number
  tot_num: number
  rule: HomeworkRule
}

/** A student's order of a course, a match or a camp. */
export interface ChildOrderRecord {
  id: number
  order_id: number
  name: string
  image: string
  price: number
  address: string
  create_time: number
  start_time: number
  is_pay: number
  /** 1 signed up, 0 to be paid, -1 cancelled, -2 waiting for the refund. */
  order_state: number
  order_desc: string
  status: number
  status_name: string
}

/** A student's standing in a club. */
export interface ClubMembership {
  in_club: number
  is_pay: number
  /** The dues still to be paid. */
  pay_price: number
  order_id: number
  /** 1 member, 0 waiting for approval, -1 refused. */
  status: number
  tclub_member_id: number
}

export interface TeenClubRecord {
  club_id: number
  club_nickname: string
  club_avatar: string
  club_imgs: string[]
  club_description: string
  club_introduction: string
  sport_name: string
  sports_name: string
  district: string
  address: string
  longitude: number
  latitude: number
  create_time: string
  is_attest: number
  creator_id: number
  price: number
  pay_price: number
  member_count: number
  manager_count?: number
  club_count?: number
  tdynamic_count: number
  tdynamic_comment_count: number
  tdynamic_like_count: number
  /** Absent without a student, or when the student never applied. */
  member_info?: ClubMembership
}

export interface TeenClubConsoleRecord {
  club_id: number
  club_avatar: string
  club_nickname: string
  address: string
  club_introduction: string
  total_revenue: number
  /** 1 a club of the association itself, 2 a member unit with money of its own. */
  type: number
}

export interface TeenClubMemberRecord {
  id: number
  parent_nickname: string
  parent_avatar: string
  child_name: string
}

export interface TeenClubApplicationRecord {
  id: number
  club_id: number
  child_name: string
  parent_avatar: string
  status: number
  pay_status: number
  reamark: string
}

export interface TeenClubPayeeRecord {
  aliPay: { account: string; qrcode: string }
  wxPay: { qrcode: string }
  bank: { bank: string; user: string; account: string }
}

export interface TeenClubCashRecord {
  id: number
  orderID: string
  create_time: number
  money: number
  /** 1 Alipay, 2 WeChat Pay. */
  receive_type: number
  /** 0 pending, 1 paid out, -1 cancelled. */
  status: number
  status_name: string
  remarks: string
}

export interface TeenClubPostRecord {
  id: number
  club_avatar: string
  nickname: string
  is_attest: number
  tags: string[]
  release_time: string
  address_name: string
  longitude: number
  latitude: number
  title: string
  /** May be URI-encoded. */
  content: string
  is_video: number
  video_path: string
  thumbnail: string
  images?: string[]
  is_like: number
  like_count: number
  is_fav: number
  fav_count: number
  comment_count: number
  hit_count: number
}

export interface TeenCourseRecord {
  id: number
  club_id: number
  name: string
  thumbnail: string
  imgs?: string[]
  price: number
  orign_price: number
  time: string
  class_hour: number
  buy_count: number
  /** 0: any number may sign up. */
  buy_max: number
  join_start_time: number
  join_end_time: number
  start_time: number
  end_time: number
  times: { start: string; end: string; loop: number[] }
  instructor_name: string
  description: string
  address: string
  longitude: number
  latitude: number
  province: string
  city: string
  district: string
  province_code: string
  city_code: string
  district_code: string
  /** 0 in review and open to change, 1 published, 2 ended. */
  status: number
  /** 0: the student may sign up. */
  join_status: number
}

export interface TeenCourseOrderRecord {
  course_id: number
  course_name: string
  status_name: string
  order_sn: string
  user_nickname: string
  child_name: string
  phone: string
  price: number
  pay_time: number
  avatar: string
}

export interface TeenMatchRecord {
  id: number
  name: string
  title: string
  image: string
  /** 1 sign-up open, 5 ended. */
  state: number
  state_desc: string
  register_time: string
  number: number
  remain_number: number
  deadline_time: number
  start_time: number
  address: string
  longitude: number
  latitude: number
  program_name: string
  sponsor: string
  undertaking: string
  co_unit: string
  sport_name: string
  activity_type: string
  people_list: string[]
  people_number: number
  club_id: number
  has_vote: number
  content: string
}

export interface TeenTeamRecord {
  team_id: number
  team_name: string
  match_id: number
  project_id: number
  join_count: number
  /** Role 1 leads the team, role 2 has joined it. */
  user_info: { team_role: number } | null
}

export interface TeenProjectRecord {
  project_id: number
  project_name: string
  program_name: string
  /** 2: teams take part. */
  type: number
  project_price: number
  user_info: { order_id: number } | null
  schedules?: TeenScheduleRecord[]
  teams?: TeenTeamRecord[]
  myTeam?: TeenTeamRecord | ''
  joinTeam?: TeenTeamRecord | ''
}

/** The classes of a project: each open combination of property values is one. */
export interface MatchSkuRecord {
  sku_list: { id: number; properties: string; properties_name: string; status: number }[]
  props_list: Record<string, string> | []
}

export interface TeenMatchUnitRecord {
  unit_id: number
  unit_name: string
}

export interface TeenMatchEntrantRecord {
  id: number
  full_name: string
  project_id: number
  team_id?: number
  user_avatar: string
  player_name: string
  player_avatar: string
}

export interface TeenMatchDayRecord {
  day: string
  week: number
  matches: number
}

export interface Competitor {
  player_info: { player_name: string; player_avatar: string }
  team_info: { team_default_name: string; team_avatar: string }
}

interface Specified {
  skuname: string
  /** 1 ranked, 2 one against one. */
  project_type: number
  /** 1 single players, 2 teams. */
  people_type: number
}

export interface TeenScheduleRecord extends Specified {
  id: number
  name: string
  start_time: string
  is_abstain: number
  result_list: (
    | (Competitor & { results: string })
    | { home_name: string; home_score: number; away_score: number; away_name: string }
  )[]
}

export interface TeenGradeRecord extends Specified {
  grades_list: (Competitor & {
    id: number
    results: string
    win_count: number
    lose_count: number
    points: number
  })[]
}

export interface TeenScoreRecord {
  match_name: string
  project_name: string
  result_list: { update_time: number; title: string; grades: string; content: string }[]
}

export interface TeenMatchStyleRecord {
  id: number
  title: string
  thumbnail: string
  description: string
  source: string
  author: string
  release_time: string
  count_times: number
  count_likes: number
  is_like: number
  imgs?: string[]
  content: string
}

export interface TeenMatchCommentRecord {
  id: number
  send_id: number
  send_avatar: string
  send_nickname: string
  comment_time: string
  content: string
  is_me: number
  is_like: number
  like_count: number
  child: TeenReplyRecord[]
}

interface TeenReplyRecord {
  id: number
  send_id: number
  send_nickname: string
  /** Who was answered. */
  reply_id: number
  reply_nickname: string
  content: string
  is_me: number
}

export interface Programme {
  id: number
  program_name: string
}

/** A course that a venue offers to young people. */
export interface TeenTrainingItem {
  course_id: number
  venue_id: number
  image: string
  title: string
  remark: string
  address: string
  price: number
}

export interface CampPhase {
  phase_id: number
  phase_name: string
  price: number
  original_price: number
  /** 2: sign-up is open. */
  status: number
  join_start_time: number
  join_end_time: number
  start_time: string
  end_time: string
}

/** The current student's order of a camp. */
export interface CampSignUp {
  phase_id: number
  order_id: number
  order_sn: string
  is_pay: number
  /** -2: a refund is pending. */
  order_status: number
  order_status_desc: string
}

export interface TeenCampRecord {
  id: number
  camp_name: string
  thumbnail: string
  imgs?: string[]
  tags: string[]
  suit_crowd: string
  program: Record<string, string>
  address: string
  address_name: string
  longitude: number
  latitude: number
  /** Kilometres from the asked position. */
  distance?: number
  days: number
  price: number
  contact_phone: string
  description: string
  schedule?: { crt_day: string; title: string; content: string }[]
  notice: string
  plan: string
  phase: CampPhase[]
  user_info: CampSignUp | null
}

export interface TeenBaseRecord {
  id: number
  base_name: string
  imgs?: string[]
  /** Out of 5. */
  grade: number
  address: string
  province: string
  city: string
  district: string
  longitude: number
  latitude: number
  program: string[]
  business_time: string
  contact_name: string
  contact_phone: string
  /** Rich text whose markup arrives as entities. */
  description: string
}

/** A coach or a referee. */
export interface TeenCoachRecord {
  id: number
  coach_name?: string
  referee_name?: string
  sex: number
  avatar: string
  imgs?: string[]
  description: string
  program_name: string
  level: string
  mobile: string
  address: string
  video_path: string
}
