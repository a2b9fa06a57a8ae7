import { hearEntries } from '@/runtime/entries'
import { followKeyboard } from '@/runtime/keyboard'
import { keepPlaces } from '@/runtime/keepPlace'
import { leadReaders } from '@/runtime/screenReader'
import { nameControls } from '@/runtime/screenReader/controls'
import { serveMiniPrograms } from './miniProgramEvents'
import { checkForUpdate } from './updateCheck'

/** What runs from the start on, but that the first screen can do without: its code comes after it. */
export async function goOn(): Promise<void> {
  followKeyboard()
  hearEntries()
  keepPlaces()
  leadReaders()
  nameControls()
  serveMiniPrograms()
  await checkForUpdate()
}
