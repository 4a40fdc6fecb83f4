import type { Language } from '../../lib/language'
import { TRANSLATIONS, type TextFamily } from '../../texts/dictionary/translations'

/** One family in one language, on its way or here. React's `use` reads these fields and waits only if it must. */
interface FamilyLoad extends Promise<void> {
  status: 'pending' | 'fulfilled' | 'rejected'
  reason?: unknown
}

const loads: Record<Language, Map<TextFamily, FamilyLoad>> = { en: new Map(), fr: new Map() }
const texts: Record<Language, Map<string, string>> = { en: new Map(), fr: new Map() }

/** Every family that a screen has asked for: what a change of language needs. */
const inUse = new Set<TextFamily>(['shell'])

function startLoading(language: Language, family: TextFamily): FamilyLoad {
  const fetchTexts: () => Promise<{ TEXTS: Readonly<Record<string, string>> }> =
    TRANSLATIONS[language][family]
  // One lost request mustn't cost the page its words.
  const loading = fetchTexts()
    .catch(fetchTexts)
    .then(({ TEXTS }) => {
      for (const [key, text] of Object.entries(TEXTS)) texts[language].set(key, text)
    })
  const load: FamilyLoad = Object.assign(loading, { status: 'pending' as const })
  load.then(
    () => {
      load.status = 'fulfilled'
    },
    (reason: unknown) => {
      load.status = 'rejected'
      load.reason = reason
    },
  )
  loads[language].set(family, load)
  return load
}

/** For a render that has to wait: the same promise each time, also when it failed. */
export function loadFamily(language: Language, family: TextFamily): Promise<void> {
  inUse.add(family)
  return loads[language].get(family) ?? startLoading(language, family)
}

/** What failed to load is fetched again when it is next asked for. */
export function forgetFailedTexts() {
  for (const families of Object.values(loads)) {
    for (const [family, { status }] of families) if (status === 'rejected') families.delete(family)
  }
}

/** Loads what isn't here yet, and tries again what failed before. */
export async function loadTexts(language: Language, ...families: TextFamily[]) {
  forgetFailedTexts()
  await Promise.all(families.map((family) => loadFamily(language, family)))
}

export const areTextsInUseHere = (language: Language) =>
  [...inUse].every((family) => loads[language].get(family)?.status === 'fulfilled')

/** Loads all that the application has shown so far, and what it begins to show meanwhile. */
export async function loadTextsInUse(language: Language) {
  while (!areTextsInUseHere(language)) await loadTexts(language, ...inUse)
}

/** The English text stands in for a missing one, and the key for a text that neither language has. */
export const lookUpText = (language: Language, key: string) =>
  texts[language].get(key) || texts.en.get(key) || key
