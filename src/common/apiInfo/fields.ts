import { IdCardCheck } from '../IdCardCheck'
import { Validator } from '../Validator'
import type { FieldRule, FieldSpec } from './types'

/** Fields that a call may leave out. */
export function optional<Name extends string>(...names: Name[]) {
  return fieldsNamed(names, {})
}

/** Fields that the back end asks for and checks itself. */
export function required<Name extends string>(...names: Name[]) {
  return fieldsNamed(names, { require: true })
}

function fieldsNamed<Name extends string>(names: Name[], spec: FieldSpec) {
  return Object.fromEntries(names.map((name) => [name, spec])) as Record<Name, FieldSpec>
}

/** The first page, of ten records unless the entry wants another size. */
export function paging(size = 10) {
  return { page: { require: true, default: 1 }, size: { require: true, default: size } }
}

/** A field that must be filled in; the number 0 counts as missing. */
export function filled(msg: string, desc?: string): FieldSpec {
  return checked(desc, { reg: Validator.$isEmpty, msg })
}

/** A field that must be filled in, whose label makes the message: "【label】不能为空". */
export function labelled(desc: string): FieldSpec {
  return filled('不能为空', desc)
}

/** A field that must be filled in, where the number 0 is an answer too. */
export function given(msg: string, desc?: string): FieldSpec {
  return checked(desc, { reg: (value) => value === 0 || Validator.$isEmpty(value), msg })
}

/** A list with at least one element. */
export function list(msg: string, desc?: string): FieldSpec {
  return checked(desc, { reg: Validator.$isArray, msg })
}

export function phone(missing: string, malformed: string, desc?: string): FieldSpec {
  return checked(
    desc,
    { reg: Validator.$isEmpty, msg: missing },
    { reg: Validator.$isMobilePhone, msg: malformed },
  )
}

export function idCard(missing: string, malformed: string): FieldSpec {
  return checked(
    undefined,
    { reg: Validator.$isEmpty, msg: missing },
    { reg: (value) => new IdCardCheck().Check(value), msg: malformed },
  )
}

function checked(desc: string | undefined, ...rules: FieldRule[]): FieldSpec {
  return { require: true, desc, rules }
}
