import { AI_DESTINATION_LABEL } from '../../data/buildSettings'
import type { Language } from '../../lib/language'

/** Where the assistant's questions go, as people read it. */
export const aiDestination = (language: Language) =>
  language === 'fr' ? AI_DESTINATION_LABEL.replace(/\bUSA\b/, 'États-Unis') : AI_DESTINATION_LABEL
