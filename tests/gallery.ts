import '@/look/index.css'
import { createApp, type Component } from 'vue'
import { attachMembers } from '@/launch/appMembers'
import { addGlobalComponents } from '@/launch/globalComponents'
import Gallery from './Gallery.vue'
import PiecesGallery from './PiecesGallery.vue'

/**
 * Everything the look consists of: `/tests/gallery.html` of the development server shows the single
 * controls, `?pieces` what pages are built from, and `?list` a sample page of `samples` to copy from.
 */
const samples = import.meta.glob<Component>('./samples/*.vue', { eager: true, import: 'default' })
const name = location.search.slice(1)
const shown = name === 'pieces' ? PiecesGallery : (samples[`./samples/${name}.vue`] ?? Gallery)
const app = createApp(shown)
attachMembers(app)
addGlobalComponents(app)
app.mount('#app')
