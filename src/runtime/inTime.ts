/** The result of some work; rejects when it takes longer than a time in milliseconds. */
export async function inTime<T>(work: Promise<T>, time: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error(`No result within ${time} ms`)), time)
  })
  return Promise.race([work, late]).finally(() => clearTimeout(timer))
}
