// oxlint-disable-next-line typescript/no-explicit-any -- each event has values of its own
type Listener = (...values: any[]) => void

const listeners = new Map<string, Listener[]>()

/** The app-wide event bus. Listeners run in the same turn and get the very values that were sent. */
export const bus = {
  /** Hears an event until the returned function is called. */
  on(event: string, listener: Listener): () => void {
    listeners.set(event, [...(listeners.get(event) ?? []), listener])
    return () => bus.off(event, listener)
  },

  once(event: string, listener: Listener): () => void {
    const stop = bus.on(event, (...values) => {
      stop()
      listener(...values)
    })
    return stop
  },

  /** Hears an event in place of everybody who heard it before. */
  only(event: string, listener: Listener): () => void {
    bus.clear(event)
    return bus.on(event, listener)
  },

  /** Nobody hears this event any more. */
  clear(event: string): void {
    listeners.delete(event)
  },

  off(event: string, listener: Listener): void {
    const others = (listeners.get(event) ?? []).filter((one) => one !== listener)
    if (others.length) listeners.set(event, others)
    else listeners.delete(event)
  },

  emit(event: string, ...values: unknown[]): void {
    for (const listener of listeners.get(event) ?? []) {
      try {
        listener(...values)
      } catch (error) {
        console.error(`A listener of "${event}" failed`, error)
      }
    }
  },
}
