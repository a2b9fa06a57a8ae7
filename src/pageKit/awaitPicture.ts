/** A try at this wait in ms, and each longer one, finds out whether it is the line that fails. */
const PATIENCE = 40_000
const DAY = 86_400_000

/**
 * Calls once a picture that did not come is there after all, as long as it is wanted. A bad line is tried
 * again soon; a server that answers each time, but with no picture, hardly ever: there is none.
 */
export function awaitPicture(
  address: string,
  isWanted: () => boolean,
  arrived: () => void,
  wait = 10_000,
): void {
  setTimeout(() => {
    if (!isWanted()) return
    const copy = new Image()
    copy.onload = arrived
    copy.onerror = async () => {
      const answers = wait >= PATIENCE && (await isAnswered(address))
      awaitPicture(address, isWanted, arrived, Math.min(wait * (answers ? 30 : 2), DAY))
    }
    copy.src = address
  }, wait)
}

const isAnswered = (address: string) =>
  fetch(address, { method: 'HEAD', mode: 'no-cors' }).then(
    () => true,
    () => false,
  )
