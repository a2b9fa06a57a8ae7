import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { turnOver } from '@/common/turnOver'
import { showToast } from '@/runtime/prompts'

/**
 * Keeps a venue among the member's favourites, or takes it out when `kept` says that it is there; resolves how
 * it is now, if that is known.
 */
export async function toggleCollected(
  venue_id: number | string,
  kept: boolean,
): Promise<boolean | undefined> {
  const turn = () =>
    request.postDataV4('/v1/venue/collection/doCollect', { data: { venue_id }, autoAlert: false })
  try {
    const isKept = await turnOver(`venue ${venue_id}`, !kept, turn)
    void showToast(isKept ? '已收藏' : '取消收藏', 'none', 1000)
    return isKept
  } catch (reason) {
    showFailure(reason, '网络错误,请刷新重试')
    return undefined
  }
}
