import { needsFrame, showFrame } from './runtime/desktopFrame'

if (needsFrame()) showFrame()
else void import('./start')
