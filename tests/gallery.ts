import '@/look/index.css'
import { createApp } from 'vue'
import { attachMembers } from '@/launch/appMembers'
import { addGlobalComponents } from '@/launch/globalComponents'
import Gallery from './Gallery.vue'

/** Everything the look consists of, on one screen: `/tests/gallery.html` of the development server. */
const app = createApp(Gallery)
attachMembers(app)
addGlobalComponents(app)
app.mount('#app')
