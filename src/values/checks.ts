const mobile = /^(\+?0?86-?)?1[3-9]\d{9}$/
const landline = /^(\d{3,4}-)?\d{7,8}$/
const email = /^\w+([-+.]\w+)*@(?=[\w-]*\.)\w+([-.]\w+)*$/

/** Despite its name: whether there is a value. Unlike the form validators, 0 counts as one. */
export const $isEmpty = (value: unknown) => Boolean(value) || value === 0
export const isEmpty = $isEmpty

export const $isArray = (value: unknown): value is unknown[] =>
  Array.isArray(value) && value.length > 0
export const isArray = $isArray

/** A record or list with at least one member. */
export const $isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.keys(value).length > 0
export const isObject = $isObject

/** An ordinary function: neither an asynchronous one nor a generator. */
export const $isFunction = (value: unknown): value is (...values: never[]) => unknown =>
  Object.prototype.toString.call(value) === '[object Function]'
export const isFunction = $isFunction

export const $isUndefined = (value: unknown): value is undefined => value === undefined
export const $isDefined = (value: unknown) => value !== undefined

/** Whether a text begins as a full web address; the rest of it is not examined. */
export const $isURL = (value: unknown) => /^https?:\/\/[a-z\d.]/i.test(String(value))

export const $isIntNumber = (value: unknown) => /^(0|[1-9]\d*\]*)$/.test(String(value))
export const $isDigits = (value: unknown) => /^\d*\]*$/.test(String(value))
export const $isInt = (value: unknown) => typeof value === 'number' && $isIntNumber(value)
export const $isNumber = (value: unknown) => /^\d+(\.\d*)?$/.test(String(value))
export const $isFloat = (value: unknown) => typeof value === 'number' && $isNumber(value)

/** A date, or any text: whether the text can be read as a date is not examined. */
export const $isDate = (value: unknown): value is Date | string =>
  value instanceof Date || (typeof value === 'string' && value !== '')

export const $isMobilePhone = (value: unknown) => mobile.test(String(value))
export const isMobile = $isMobilePhone
export const isTel = (value: unknown) => landline.test(String(value)) || $isMobilePhone(value)
export const $isEmail = (value: unknown) => email.test(String(value))
export const $isPassword = (value: unknown) => /^\w{6,16}$/.test(String(value ?? ''))
export const $isUsername = (value: unknown) => /^\w{3,12}$/.test(String(value ?? ''))

/** Gives a test for the values that a record holds. */
export const $isObjectValue = (record: unknown) => (value: unknown) =>
  $isObject(record) && Object.values(record).includes(value)
