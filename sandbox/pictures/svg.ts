/** A picture with its own coordinates that fills whatever box it gets, cropped and never squeezed. */
export const svg = (width: number, height: number, ...content: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
  `viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${content.join('')}</svg>`
