import type { Bilingual } from '../../lib/bilingual'
import { documentLanguage } from '../../state/language/documentLanguage'

// Two voices for screen readers: the application's own, and a short-lived one for values that a field corrects.

let liveAnnouncerSink: ((text: string) => void) | null = null
let pendingAnnouncement = ''

/** Says something to screen readers; before the announcer is there, the last text waits for it. */
export function announce(text: string) {
  if (!text) return
  if (liveAnnouncerSink) liveAnnouncerSink(text)
  else pendingAnnouncement = text
}

/** Returns the function that takes the announcer away again. */
export function registerAnnouncer(speak: (text: string) => void) {
  liveAnnouncerSink = speak
  if (pendingAnnouncement) speak(pendingAnnouncement)
  pendingAnnouncement = ''
  return () => {
    if (liveAnnouncerSink === speak) liveAnnouncerSink = null
  }
}

const CLEAR_AFTER_MS = 1_500

let validationLiveRegion: HTMLElement | undefined

export function announceValidation(message: Bilingual) {
  if (typeof document === 'undefined') return
  if (!validationLiveRegion?.isConnected) {
    validationLiveRegion = document.createElement('div')
    validationLiveRegion.className = 'sr-only'
    validationLiveRegion.setAttribute('role', 'status')
    validationLiveRegion.setAttribute('aria-live', 'polite')
    validationLiveRegion.setAttribute('aria-atomic', 'true')
    document.body.append(validationLiveRegion)
  }
  const region = validationLiveRegion
  region.textContent = message[documentLanguage()]
  setTimeout(() => {
    region.textContent = ''
  }, CLEAR_AFTER_MS)
}
