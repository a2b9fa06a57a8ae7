import type { Call } from './call.ts'

/** The prefix of each back-end address that the app knows. */
export const BASES = {
  main: '/main/api',
  new: '/new/api',
  base: '/new',
  chat: '/chat/api',
  gov: '/gov',
  www: '/www',
} as const

export type Base = keyof typeof BASES

/** Gives the `data` of a successful answer. */
export type Handler = (call: Call) => unknown

/** Handlers by base and path. A last part such as ":id" takes any value, found in `values`. */
export type Answers = { [base in Base]?: Record<string, Handler> }

/** For the default export of a file in `domains`. */
export const answers = (answersByBase: Answers) => answersByBase

export class Success {
  constructor(
    readonly msg: string,
    readonly data: unknown,
    readonly code: number,
    readonly beside: object = {},
  ) {}
}

/**
 * For a handler to return where the app shows or reads the message of a success, or where a
 * success has a code of its own; a few answers have values beside their `data`.
 */
export const succeed = (msg: string, data: unknown = null, code = 1, beside?: object) =>
  new Success(msg, data, code, beside)

export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly data: unknown,
  ) {
    super(message)
  }
}

/** Ends a call with a message for the user. */
export function refuse(message: string, code = 0, data: unknown = null): never {
  throw new Refusal(message, code, data)
}

export const LOGIN_NEEDED = 10001
export const REAL_NAME_NEEDED = 10002
