import type { CityItem } from './city'

const LETTERS = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ']

/** The cities whose name contains the keyword, by their initial; letters without a city are left out. */
export function citiesByLetter(cities: CityItem[], keyword: string) {
  const found = cities.filter(({ label }) => label.includes(keyword))
  return LETTERS.map((letter) => ({
    letter,
    cities: found.filter(({ first }) => first?.toUpperCase() === letter),
  })).filter((group) => group.cities.length)
}
