let frame: HTMLIFrameElement | undefined

/**
 * While an app is out of sight, an iPhone may end the process that serves its databases. The page never finds
 * the new one; a frame that is made then does.
 */
export function databasesOfNewFrame(): IDBFactory {
  frame?.remove()
  frame = document.createElement('iframe')
  frame.hidden = true
  document.documentElement.append(frame)
  return frame.contentWindow!.indexedDB
}

const underWay = new Set<IDBTransaction>()
let shownAgain: Promise<void> | undefined

/** Resolves at once, unless the page has been laid aside. */
export const untilShown = async () => shownAgain

/** Begins a transaction that ends with the page. */
export function begin(database: IDBDatabase, mode?: IDBTransactionMode): IDBTransaction {
  const transaction = database.transaction('values', mode)
  underWay.add(transaction)
  const ended = () => underWay.delete(transaction)
  transaction.addEventListener('complete', ended)
  transaction.addEventListener('abort', ended)
  return transaction
}

/**
 * When another address is opened in its place, an iPhone's browser lays a page aside as it is. What is under way
 * then would lock the table for good, for the next page, too.
 */
function layAside({ persisted }: PageTransitionEvent): void {
  if (!persisted) return
  shownAgain = new Promise((resolve) => {
    addEventListener('pageshow', () => resolve(), { once: true })
  })
  for (const transaction of underWay) {
    try {
      transaction.abort()
    } catch {
      // It has just ended by itself.
    }
  }
}

if (globalThis.document?.querySelector('html.iphone')) addEventListener('pagehide', layAside)
