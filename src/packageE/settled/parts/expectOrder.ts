import { expect } from 'vitest'

type Fields = object

/**
 * Takes one thing after another out of a complete form, from the last check to the first: what is named is
 * always what was taken last.
 */
export function expectOrder<Form>(
  fault: (form: Form) => string | undefined,
  complete: Form,
  order: [Fields, string][],
) {
  expect(fault(complete)).toBeUndefined()
  let form = complete
  for (const [lacking, message] of order) {
    form = { ...form, ...lacking }
    expect(fault(form)).toBe(message)
  }
}
