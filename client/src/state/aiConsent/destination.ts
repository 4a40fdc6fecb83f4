import { AI_DESTINATION_LABEL } from '../../data/buildSettings'
import type { Language } from '../../lib/language'

/** The service that gets the assistant's questions, as people read its name. */
export const aiDestination = (language: Language) =>
  language === 'fr' ? AI_DESTINATION_LABEL.replace(/\bUSA\b/, 'États-Unis') : AI_DESTINATION_LABEL
