/** What pages are opened with by the test of all pages and by pictures, where `id=1` does not do. */
export const pageQueries: Record<string, string> = {
  'packageA/gym/venue-detail-coach-list': 'venue_id=1',
  'packageA/gym/venue-detail-evaluate-list': 'venue_id=1',
  'packageB/news/list': 'type=1&newsTitle=赛事专栏',
  'packageB/noticedetail/noticedetail': 'title=通知&time=2026-01-01&content=今日闭馆',
}
