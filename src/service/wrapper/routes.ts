export interface Route {
  path: string
  /** Above 0: the page is opened by relaunching the app at it. */
  tabIndex?: number
  /** Brings the caller's values into the names that the page reads. */
  toQuery?: (query: Record<string, unknown>) => Record<string, unknown>
  /** The last values sent to the page. */
  query?: Record<string, unknown>
}

/** The order kinds of the payments that are opened by route name. */
const paymentKinds: Record<string, number> = {
  Club: 27,
  TeenagersClub: 31,
  TeenagersMatchJoin: 32,
  TeenagersCourseSignup: 33,
  Activity: 35,
  Competition: 51,
}

/** Pages that are opened by name. */
export const urlItem: Record<string, Route> = {
  Login: { path: '/packageE/login/login' },
  WebView: { path: '/packageE/webview/webview' },
  Personal: { path: '/packageE/timeline' },
  BindingChildren: { path: '/teenagers/binding-children-manager' },
  Activity: { path: '/packageE/order/list' },
  ActivityDetail: { path: '/packageA/activity/activity-detail' },
  CompetitionRegisterPage: { path: '/packageA/activity/activity-signup' },
  OrderComplaint: { path: '/packageE/order/complaint' },
  QRCodeSignup: { path: '/packageA/activity/signup-code' },
  ClubMember: { path: '/packageA/activity/signup-members' },
  TeenagersOrderList: { path: '/teenagers/center-order-list' },
  TeenagersCourseDetail: { path: '/teenagers/club/club-course-detail' },
  TeenagersRefereeDetail: {
    path: '/teenagers/coach-detail',
    toQuery: (query) => ({ ...query, type: 'referee' }),
  },
  TeenagersMatchDetail: { path: '/teenagers/match/match-detail' },
  TeenagersMatchStyleDetail: { path: '/teenagers/match/match-style-detail' },
  Sporter: { path: '/packageE/authentication/sporter/sporter' },
  VenueRent: { path: '/packageE/settled/rent/rent' },
  VenueSettled: { path: '/packageE/settled/venue/venue' },
  SupplierSettled: { path: '/packageE/settled/supplier/supplier' },
  AssociationSettled: { path: '/packageE/settled/association/association' },
  Success: { path: '/packageE/settled/success' },

  /** The order's own page takes the payment. */
  OnlinePayment: {
    path: '/packageE/order/detail',
    toQuery: ({ order_id, type }) => ({
      id: order_id,
      type: paymentKinds[String(type)],
      payshows: 'true',
    }),
  },
}
