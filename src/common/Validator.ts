import {
  $isArray,
  $isDigits,
  $isEmail,
  $isFunction,
  $isIntNumber,
  $isMobilePhone,
  $isNumber,
  $isURL,
} from '@/values/checks'
import { formatMilliseconds } from '@/values/dates'

/** The tests that request rules and forms put to a value. */
export const Validator = {
  $isArray,
  $isDigits,
  $isEmail,
  $isFunction,
  $isIntNumber,
  $isMobilePhone,
  $isNumber,
  $isURL,

  /** Despite its name: whether something is filled in. Blanks and the number 0 are not. */
  $isEmpty: (value: unknown) => Boolean(typeof value === 'string' ? value.trim() : value),

  $formatDate: (value: unknown, format: string | null = 'yyyy-MM-dd hh:mm:ss') =>
    formatMilliseconds(value, format || 'yyyy-MM-dd HH:mm:ss.S'),
}
