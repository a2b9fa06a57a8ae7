/** The cells of seed records written one a line, with "|" between the cells. */
export const table = (text: string): string[][] =>
  text
    .trim()
    .split('\n')
    .map((line) => line.split('|'))
