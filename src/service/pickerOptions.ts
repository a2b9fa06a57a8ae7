/** A choice as the pickers read it. */
export const pickerOption = <Value>(name: string, value: Value) => ({
  label: name,
  text: name,
  name,
  value,
})

/** The choices of a record that holds each level's name under its key. */
export const levelOptions = (levels?: Record<string, string> | null) =>
  Object.entries(levels ?? {}).map(([key, name]) => ({ ...pickerOption(name, key), id: key }))
