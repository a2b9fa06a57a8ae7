const twoDigits = (value: number) => String(value).padStart(2, '0')

/** A place in a recording, or its length, in whole seconds: "01:15". */
export const writePlayTime = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`
