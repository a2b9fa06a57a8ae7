import { storage } from '@/runtime/storage'

const GYM = 'AiVunueId'
const MODE = 'venue-select-type'

/** The smart gym that the member has chosen; the venue page shows it while it is in smart-gym mode. */
export const ownGym = {
  get id(): number | undefined {
    return storage.get<number>(GYM) || undefined
  },
  get isShown(): boolean {
    return Number(storage.get(MODE)) === 1
  },
  choose(id: number): void {
    storage.set(GYM, id)
    storage.set(MODE, 1)
  },
  /** The venue page has been left; the choice stays. */
  hide: () => storage.remove(MODE),
  /** Another venue is wanted. */
  forget(): void {
    storage.remove(MODE)
    storage.remove(GYM)
  },
}
