import type { Language } from '../../lib/language'
import { TRANSLATIONS, type TextFamily } from '../../texts/dictionary/translations'

/** One family in one language, on its way or here. React's `use` reads these fields and waits only if it must. */
interface Arrival extends Promise<void> {
  status: 'pending' | 'fulfilled' | 'rejected'
  reason?: unknown
}

const arrivals: Record<Language, Map<TextFamily, Arrival>> = { en: new Map(), fr: new Map() }
const texts: Record<Language, Map<string, string>> = { en: new Map(), fr: new Map() }

/** Every family that a screen has asked for: what a change of language needs. */
const inUse = new Set<TextFamily>(['shell'])

function startLoad(language: Language, family: TextFamily): Arrival {
  const load: () => Promise<{ TEXTS: Readonly<Record<string, string>> }> = TRANSLATIONS[language][family]
  // One lost request mustn't cost the page its words.
  const loading = load()
    .catch(load)
    .then(({ TEXTS }) => {
      for (const [key, text] of Object.entries(TEXTS)) texts[language].set(key, text)
    })
  const arrival: Arrival = Object.assign(loading, { status: 'pending' as const })
  arrival.then(
    () => {
      arrival.status = 'fulfilled'
    },
    (reason: unknown) => {
      arrival.status = 'rejected'
      arrival.reason = reason
    },
  )
  arrivals[language].set(family, arrival)
  return arrival
}

/** For a render that has to wait: the same promise each time, also when it failed. */
export function arrivalOf(language: Language, family: TextFamily): Promise<void> {
  inUse.add(family)
  return arrivals[language].get(family) ?? startLoad(language, family)
}

/** What failed to load is fetched again when it is next asked for. */
export function forgetFailedTexts() {
  for (const families of Object.values(arrivals)) {
    for (const [family, { status }] of families) if (status === 'rejected') families.delete(family)
  }
}

/** Loads what isn't here yet, and tries again what failed before. */
export async function loadTexts(language: Language, ...families: TextFamily[]) {
  forgetFailedTexts()
  await Promise.all(families.map((family) => arrivalOf(language, family)))
}

export const areTextsInUseHere = (language: Language) =>
  [...inUse].every((family) => arrivals[language].get(family)?.status === 'fulfilled')

/** Loads all that the application has shown so far, and what it begins to show meanwhile. */
export async function loadTextsInUse(language: Language) {
  while (!areTextsInUseHere(language)) await loadTexts(language, ...inUse)
}

/** The English text stands in for a missing one, and the key for a text that neither language has. */
export const lookUpText = (language: Language, key: string) =>
  texts[language].get(key) || texts.en.get(key) || key
