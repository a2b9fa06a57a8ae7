import { requireLoginHere, topages } from '@/common/tool/navigate'
import { confirm } from '@/common/tool/prompts'
import { bus } from '@/runtime/bus'
import { storage } from '@/runtime/storage'
import { TeenagersService } from '@/service'
import type { ChildRecord, Id } from '@/service/teenagers/records'

const STUDENTS_PAGE = '/teenagers/binding-children-manager?isGoBack=1'

/** Makes a student the current one and tells the open youth pages, which listen to `onChildren`. */
export function chooseStudent(student: ChildRecord): void {
  TeenagersService.CurrentChild = student
  bus.emit('onChildren', student)
}

/** Opens the parent's students, a visitor's after the login; who has chosen one is back at the page. */
export function openStudents(page: { isOnTop(): boolean }): void {
  if (!page.isOnTop()) return
  if (requireLoginHere()) topages(STUDENTS_PAGE)
  else storage.set('loginThenJumpUrl', STUDENTS_PAGE)
}

/** Offers a parent the page where a student is added and chosen, in the words of the page that asks. */
export async function offerStudents(page: { isOnTop(): boolean }, question: string): Promise<void> {
  if (await confirm({ msg: question })) openStudents(page)
}

/**
 * Keeps what a page shows to the current student: each call reads it again, and what belongs to another
 * student leaves the page at once.
 *
 *     data() { const club = firstLoad(…); return { club, refresh: readForStudent(club) } },
 *     load() { this.stopHearing = bus.only('onChildren', this.refresh) },
 *     show() { void this.refresh() }, unload() { this.stopHearing() }
 */
export function readForStudent(content: {
  reload(): Promise<void>
  restart(): Promise<void>
}): () => Promise<void> {
  let shownFor: Id | undefined
  return () => {
    const student = TeenagersService._GetChildrenId()
    const isSame = student === shownFor
    shownFor = student
    return isSame ? content.reload() : content.restart()
  }
}
