import type { Language } from '../../../lib/language'
import { parseLocaleNumber } from './numbers'
import { TEXTS } from './texts'

/** Why nothing was sent. */
export interface Problem {
  /** The input that the problem is about. */
  place: string
  message: string
}

/** Reads the texts of a form, and remembers each that can't be read: a table with a hole in it must not be sent. */
export function createReader(language: Language) {
  const text = TEXTS[language]
  const problems: Problem[] = []
  const refuse = (place: string, message: string) => {
    problems.push({ place, message })
    return Number.NaN
  }
  return {
    text,
    problems,
    refuse,
    /** Returns NaN for a text that was refused. */
    number(typed: string, place: string, name: string): number {
      if (typed.trim() === '') return refuse(place, text.missing(name))
      const value = parseLocaleNumber(typed, language)
      return Number.isNaN(value) ? refuse(place, text.unreadable(name, typed.trim())) : value
    },
  }
}

export type Reader = ReturnType<typeof createReader>
