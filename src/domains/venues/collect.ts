import { request } from '@/common/request'
import { showFailure } from '@/common/showFailure'
import { showToast } from '@/runtime/prompts'

/** Keeps a venue among the member's favourites or takes it out; resolves how it is now, if that is known. */
export async function toggleCollected(venue_id: number | string): Promise<boolean | undefined> {
  try {
    const isKept = await request.postDataV4('/v1/venue/collection/doCollect', {
      data: { venue_id },
      autoAlert: false,
    })
    void showToast(isKept ? '已收藏' : '取消收藏', 'none', 1000)
    return Boolean(isKept)
  } catch (reason) {
    showFailure(reason, '网络错误,请刷新重试')
    return undefined
  }
}
