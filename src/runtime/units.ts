/** 750 responsive units span the screen, on screens wider than 750 px a width of 750 px. */
export function toPixels(units: number): number {
  return (units * Math.min(window.innerWidth, 750)) / 750
}
