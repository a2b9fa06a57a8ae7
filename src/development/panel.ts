import '@/look/index.css'
import { createApp } from 'vue'
import Panel from './Panel.vue'

/** Shows the panel beside the phone that it feeds. */
export function showPanel(phone: HTMLIFrameElement): void {
  const place = document.createElement('div')
  phone.after(place)
  createApp(Panel, { phone }).mount(place)
}
