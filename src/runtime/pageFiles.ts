import type { Component } from 'vue'

/** Loads a page file: "../packageA/gym/detail.vue" for instance. */
type PageFiles = Record<string, () => Promise<{ default: Component }>>

/** The page files by path; what a page keeps for itself alone lies in folders named "parts". */
const pages: PageFiles = import.meta.glob([
  '../{pages,packageA,packageB,packageC,packageD,packageE,teenagers}/**/*.vue',
  '!**/parts/**',
])

/** Pages on which components are tried by hand and by tests. */
const trials: PageFiles = __DEVELOPMENT__ ? import.meta.glob('../development/trials/*.vue') : {}

export const pageFiles: PageFiles = { ...pages, ...trials }
