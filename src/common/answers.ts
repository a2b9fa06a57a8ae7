/** The body of every answer of the back end. */
// oxlint-disable-next-line typescript/no-explicit-any -- callers name the data that they expect
export interface ApiResponse<Data = any> {
  /** 1: success; 10001: the login is over; 10002: a real-name check is due; else a failure. */
  code: number
  /** For the user to read. */
  msg: string
  data: Data
}

/** What the request clients resolve with: the answer's data, or the whole answer when it has none. */
// oxlint-disable-next-line typescript/no-explicit-any -- callers name the data that they expect
export function payloadOf(answer: ApiResponse): any {
  const { data } = answer
  return data || typeof data === 'boolean' || typeof data === 'number' ? data : answer
}
