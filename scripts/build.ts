import { build } from 'vite'

/** Builds the app into `dist`; the variable ENVIRONMENT names the settings. */
await build()
