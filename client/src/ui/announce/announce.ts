import type { Bilingual } from '../../lib/bilingual'
import { documentLanguage } from '../../state/language/documentLanguage'

// Two ways to make a screen reader speak: the application's announcer, and a temporary element for values that a field
// corrects.

let liveAnnouncerSink: ((text: string) => void) | null = null
let pendingAnnouncement = ''

/** Makes screen readers read a text. If the announcer isn't on the page yet, it reads the last text once it is. */
export function announce(text: string) {
  if (!text) return
  if (liveAnnouncerSink) liveAnnouncerSink(text)
  else pendingAnnouncement = text
}

/** Returns a function that removes the announcer. */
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
