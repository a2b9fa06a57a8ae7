import '@/look/index.css'
import { createApp } from 'vue'
import { attachMembers } from '@/launch/appMembers'
import { addGlobalComponents } from '@/launch/globalComponents'
import Gallery from './Gallery.vue'
import PiecesGallery from './PiecesGallery.vue'

/**
 * Everything the look consists of: `/tests/gallery.html` of the development server shows the single
 * controls, `/tests/gallery.html?pieces` what pages are built from.
 */
const app = createApp(location.search === '?pieces' ? PiecesGallery : Gallery)
attachMembers(app)
addGlobalComponents(app)
app.mount('#app')
