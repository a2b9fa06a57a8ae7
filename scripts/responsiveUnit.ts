/** Lets styles use the unit `ru`: 750ru span the screen, up to 750 px. The root's font size is 100ru. */
export const responsiveUnit = {
  postcssPlugin: 'responsive-unit',
  Declaration(declaration: { value: string }) {
    if (!declaration.value.includes('ru')) return
    declaration.value = declaration.value.replace(
      /(-?\d*\.?\d+)ru\b/g,
      (_, units) => `${Number(units) / 100}rem`,
    )
  },
}
