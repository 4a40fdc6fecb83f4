import {
  createContext,
  type ReactNode,
  use,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react'
import { isLanguage, type Language } from '../../lib/language'
import { track } from '../../services/analytics/track'
import { onWindowEvent, sendWindowEvent } from '../../services/windowEvents'
import type { TextFamily, TextKey } from '../../texts/dictionary/translations'
import { setDocumentLanguage } from './documentLanguage'
import { fillText, type TextParams } from './fillText'
import { initialLanguage, rememberLanguage } from './initialLanguage'
import { areTextsInUseHere, loadFamily, loadTextsInUse, lookUpText } from './loadedTexts'

/** Looks up a text in the current language. Amounts, percentages and dates must already be formatted. */
export type Translate<Key extends string = TextKey> = (key: Key, params?: TextParams) => string

export interface LanguageContextValue<Key extends string = TextKey> {
  language: Language
  /** For a person's own choice. The account's language comes in through the event `talvo-restore-language`. */
  setLanguage: (language: Language) => void
  t: Translate<Key>
}

export const LanguageContext = createContext<LanguageContextValue<TextKey<TextFamily>> | null>(null)

function useLanguageChoice() {
  const [language, setCurrent] = useState(initialLanguage)
  const lastWish = useRef(0)

  const change = useCallback((next: Language, chosenHere: boolean) => {
    const wish = ++lastWish.current
    // Stored before any texts are loaded: if the person leaves or reloads the page meanwhile, it opens in the new
    // language.
    rememberLanguage(next)
    const finish = (textsCame: boolean) => {
      if (wish !== lastWish.current) return
      // Without its texts, the page would be half translated. The choice then applies from the next visit on.
      if (textsCame) setCurrent(next)
      if (!chosenHere) return
      if (textsCame) track('language_changed', { language: next })
      sendWindowEvent('talvo-prefs-changed')
    }
    if (areTextsInUseHere(next)) finish(true)
    else
      loadTextsInUse(next).then(
        () => finish(true),
        () => finish(false),
      )
  }, [])

  useEffect(
    () => onWindowEvent('talvo-restore-language', (detail) => isLanguage(detail) && change(detail, false)),
    [change],
  )
  return { language, change }
}

export function LanguageProvider({ children }: { children: ReactNode }) {
  const { language, change } = useLanguageChoice()
  // Nothing is drawn before the first texts are loaded. Another language is used only once its texts are there.
  use(loadFamily(language, 'shell'))

  useLayoutEffect(() => setDocumentLanguage(language), [language])

  const value = useMemo<LanguageContextValue<TextKey<TextFamily>>>(
    () => ({
      language,
      setLanguage: (next) => change(next, true),
      t: (key, params) => {
        const text = lookUpText(language, key)
        return params ? fillText(text, params) : text
      },
    }),
    [language, change],
  )
  return <LanguageContext value={value}>{children}</LanguageContext>
}

/** Null outside a provider, for components that must also work without one. */
export const useLanguageOptional = (): LanguageContextValue | null => useContext(LanguageContext)

/**
 * The language and `t`. A screen names the families of texts that it uses: `useLanguage('budget')`. The compiler then
 * knows their keys, and the screen waits in its Suspense boundary until they are loaded.
 */
export function useLanguage<F extends TextFamily = never>(
  ...families: F[]
): LanguageContextValue<TextKey<F>> {
  const value = useContext(LanguageContext)
  if (!value) throw new Error('useLanguage must be used within a LanguageProvider')
  // All requests start before the first one is waited for.
  const loads = families.map((family) => loadFamily(value.language, family))
  for (const load of loads) use(load)
  return value
}
