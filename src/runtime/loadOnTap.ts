import { loadLazily } from './lazyCode.ts'
import { hideLoading, prompts, showLoading, showToast } from './prompts.ts'

/** Loads code that the user waits for; where it does not come they are told, and it resolves undefined. */
export async function loadOnTap<Module>(load: () => Promise<Module>): Promise<Module | undefined> {
  const isFirstToWait = !prompts.loading
  if (isFirstToWait) showLoading()
  try {
    return await loadLazily(load)
  } catch (error) {
    console.error('Code could not be loaded', error)
    void showToast('加载失败，请检查网络')
    return undefined
  } finally {
    if (isFirstToWait) hideLoading()
  }
}
