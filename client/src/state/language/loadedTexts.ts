import type { Language } from '../../lib/language'
import { TRANSLATIONS, type TextFamily } from '../../texts/dictionary/translations'

/**
 * One family of texts in one language, loading or loaded. React's `use` reads these fields, and waits only if it must.
 */
interface FamilyLoad extends Promise<void> {
  status: 'pending' | 'fulfilled' | 'rejected'
  reason?: unknown
}

const loads: Record<Language, Map<TextFamily, FamilyLoad>> = { en: new Map(), fr: new Map() }
const texts: Record<Language, Map<string, string>> = { en: new Map(), fr: new Map() }

/** Every family that a screen has asked for. A change of language loads all of them. */
const inUse = new Set<TextFamily>(['shell'])

function startLoading(language: Language, family: TextFamily): FamilyLoad {
  const fetchTexts: () => Promise<{ TEXTS: Readonly<Record<string, string>> }> =
    TRANSLATIONS[language][family]
  // Tried twice, so that one lost request doesn't leave the page without texts.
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

/** For a component that has to wait. It must get the same promise each time, even one that failed. */
export function loadFamily(language: Language, family: TextFamily): Promise<void> {
  inUse.add(family)
  return loads[language].get(family) ?? startLoading(language, family)
}

/** Families that failed to load are fetched again when they are next asked for. */
export function forgetFailedTexts() {
  for (const families of Object.values(loads)) {
    for (const [family, { status }] of families) if (status === 'rejected') families.delete(family)
  }
}

/** Loads the families that aren't there yet, also those that failed before. */
export async function loadTexts(language: Language, ...families: TextFamily[]) {
  forgetFailedTexts()
  await Promise.all(families.map((family) => loadFamily(language, family)))
}

export const areTextsInUseHere = (language: Language) =>
  [...inUse].every((family) => loads[language].get(family)?.status === 'fulfilled')

/** Loads all families that the application has used so far, and those that it begins to use meanwhile. */
export async function loadTextsInUse(language: Language) {
  while (!areTextsInUseHere(language)) await loadTexts(language, ...inUse)
}

/** Without a text in this language it is the English one, and without either, the key. */
export const lookUpText = (language: Language, key: string) =>
  texts[language].get(key) || texts.en.get(key) || key
