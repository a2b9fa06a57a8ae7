/** What pages are opened with by the test of all pages and by pictures, where `id=1` does not do. */
export const pageQueries: Record<string, string> = {
  'packageA/gym/component/siteDetail/siteDetail': 'id=1&at=7&index=1',
  'packageA/gym/component/ticketdetail/ticketdetail': 'id=1&at=7&index=1',
  'packageA/gym/ticket/detail': 'id=1&venue_id=1',
  'packageA/gym/ticket/reser-info': 'id=5&type=58',
  'packageA/gym/ticket/reservation': 'id=1&venue_id=1',
  'packageA/gym/venue-detail-coach-list': 'venue_id=1',
  'packageA/gym/venue-detail-evaluate-list': 'venue_id=1',
  'packageA/gym/venue-order-evaluate': 'order_id=8&type=45',
  'packageA/school/detail': 'id=5',
  'packageA/school/info': 'id=5&type=58',
  'packageA/school/reservation': 'id=5&venue_id=5',
  'packageA/school/site': 'id=2&vid=5&start=18:00&end=21:00',
  'packageB/news/list': 'type=1&newsTitle=赛事专栏',
  'packageB/noticedetail/noticedetail': 'title=通知&time=2026-01-01&content=今日闭馆',
  'packageE/entrancearea/activity/detail': 'id=25',
}
