import { needsFrame, showFrame } from './runtime/desktopFrame'

if (needsFrame()) {
  const frame = showFrame()
  if (__DEVELOPMENT__) void import('./development/panel').then(({ showPanel }) => showPanel(frame))
} else void import('./start')
