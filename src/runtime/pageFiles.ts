import type { Component } from 'vue'

/** The page files by path; what a page keeps for itself alone lies in folders named "parts". */
const pages = import.meta.glob<{ default: Component }>([
  '../{pages,packageA,packageB,packageC,packageD,packageE,teenagers}/**/*.vue',
  '!**/parts/**',
])

/** Pages on which components are tried by hand and by tests. */
const trials = __DEVELOPMENT__
  ? import.meta.glob<{ default: Component }>('../development/trials/*.vue')
  : {}

export const pageFiles = { ...pages, ...trials }
