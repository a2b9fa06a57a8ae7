import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import type { ComponentResolver } from 'unplugin-vue-components'
import Components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vitest/config'
import { firstLoad } from './scripts/firstLoad.ts'
import { iconFont } from './scripts/iconFont.ts'
import { markTapped } from './scripts/markTapped.ts'
import { noStoreTools } from './scripts/noStoreTools.ts'
import { pageIcons } from './scripts/pageIcons.ts'
import { preloadApp } from './scripts/preloadApp.ts'
import { responsiveUnit } from './scripts/responsiveUnit.ts'
import { tokensOnly } from './scripts/tokensOnly.ts'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))
const { version } = JSON.parse(readFileSync(here('./package.json'), 'utf8'))
const environment = process.env.ENVIRONMENT ?? 'local'
const settings = here(`./settings/${environment}.ts`)
if (!existsSync(settings))
  throw new Error(`There are no settings for "${environment}": write ${settings}`)

/** The style modules that come with the controls; found one by one, each would reload the page. */
const controlStyles = readdirSync(here('./node_modules/vant/es'))
  .map((control) => `vant/es/${control}/style/index`)
  .filter((module) => existsSync(here(`./node_modules/${module}.mjs`)))

/** Pages write `v-growing` without an import, and only those that do load it. */
const growingFields: ComponentResolver = {
  type: 'directive',
  resolve: (name) => (name === 'Growing' ? { name: 'vGrowing', from: '@/pageKit/growing' } : null),
}

/** Newer versions of Node bring a `localStorage` that hides the one of the tests' document; Node 20 knows no such word. */
const testNodeOptions = ['--no-experimental-webstorage'].filter((option) =>
  process.allowedNodeEnvironmentFlags.has(option),
)

export default defineConfig({
  plugins: [
    vue({ template: { compilerOptions: { nodeTransforms: [markTapped] } } }),
    iconFont,
    noStoreTools,
    tokensOnly,
    pageIcons,
    preloadApp,
    Components({
      dirs: [],
      resolvers: [VantResolver(), growingFields],
      dts: 'components.d.ts',
    }),
  ],
  resolve: { alias: { '@settings': settings, '@': here('./src') } },
  optimizeDeps: { include: ['vant/es', ...controlStyles] },
  // What only serves development is left out of production builds.
  define: {
    __DEVELOPMENT__: environment !== 'production',
    __VERSION__: JSON.stringify(version),
    // The app's page says where it leads.
    'import.meta.env.ENVIRONMENT': JSON.stringify(environment),
    // Some packages carry a stand-in for it, which no browser needs.
    'typeof require': '"undefined"',
  },
  css: { postcss: { plugins: [responsiveUnit] } },
  build: {
    // The oldest web views that README.md promises.
    target: ['chrome111', 'ios16.4'],
    rolldownOptions: {
      preserveEntrySignatures: false,
      output: {
        // Each file costs a weak network a way of its own: a page comes in as few as possible.
        codeSplitting: {
          groups: [
            { debugName: 'begin', name: firstLoad('begin', here('./src/main.ts')) },
            { debugName: 'app', name: firstLoad('app', here('./src/start.ts')) },
            { name: 'common', minShareCount: 30 },
          ],
          // What fewer pages share is written into the files of each; it runs, and keeps its state, once.
          inlineChunks: { maxSize: 30_000, maxDuplicatedSize: Infinity },
        },
      },
    },
  },
  server: { host: true, port: 5173, strictPort: true },
  preview: { host: true, port: 5173, strictPort: true },
  test: {
    environment: 'node',
    execArgv: testNodeOptions,
    // On a machine that runs much else, the sandbox alone has taken more than a minute to load.
    hookTimeout: 300_000,
    testTimeout: 300_000,
    retry: process.env.CI ? 1 : 0,
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts'],
    // The controls import their styles, which only Vite can read.
    server: { deps: { inline: ['vant'] } },
  },
})
