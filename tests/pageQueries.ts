/** What the pages that need more than `id=1` are opened with when every page is tried. */
export const pageQueries: Record<string, string> = {
  'packageB/pay/pay':
    'paydata={"goodsInfo":{"name":"入场券","price":25},"orderInfo":{"type":36,"ticket_id":1,"venue_id":1}}',
}
