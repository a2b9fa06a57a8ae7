import { inFrame, needsFrame, showFrame } from './runtime/desktopFrame'
import { start } from './start'

if (needsFrame()) {
  const frame = showFrame()
  if (__DEVELOPMENT__) void import('./development/panel').then(({ showPanel }) => showPanel(frame))
} else {
  // The controls hear touches only.
  if (inFrame) void import('@vant/touch-emulator')
  void start()
}
