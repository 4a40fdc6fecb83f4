// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react'
import { type ReactNode, Suspense } from 'react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import type { Language } from '../../lib/language'
import { readKey } from '../../services/storage/browserStorage'
import { sendWindowEvent } from '../../services/windowEvents'
import { TRANSLATIONS, type TextFamily } from '../../texts/dictionary/translations'
import { LanguageProvider, type Translate, useLanguage } from './LanguageProvider'
import type { TextParams } from './fillText'
import { loadTexts } from './loadedTexts'

/** The events about a change, in order, each with the stored language at that moment. */
let heard: string[] = []
const hear = (event: string) => heard.push(`${event}: ${readKey(localStorage, 'language')}`)
const hearPreferences = () => hear('preferences')

vi.mock('../../services/analytics/track', () => ({ track: (event: string) => hear(event) }))

beforeEach(() => {
  localStorage.clear()
  heard = []
  window.addEventListener('talvo-prefs-changed', hearPreferences)
})

afterEach(() => {
  window.removeEventListener('talvo-prefs-changed', hearPreferences)
  vi.restoreAllMocks()
})

const Navigation = () => <p>{useLanguage().t('nav.tools')}</p>

/** Opens a page with one line of navigation and a screen. */
function open({ remembered, shows }: { remembered?: string; shows?: ReactNode } = {}) {
  if (remembered) localStorage.setItem('language', remembered)
  const { result } = renderHook(() => useLanguage(), {
    wrapper: ({ children }) => (
      <LanguageProvider>
        {children}
        <Navigation />
        {shows}
      </LanguageProvider>
    ),
  })
  return {
    t: (...asked: Parameters<Translate>) => result.current.t(...asked),
    choose: (language: Language) => act(() => result.current.setLanguage(language)),
    /** The language in use, the stored one, and that of the document. */
    languages: () => [
      result.current.language,
      localStorage.getItem('language'),
      document.documentElement.lang,
    ],
  }
}

const pageText = () => document.body.textContent

describe('the first language', () => {
  it.each([
    { remembered: undefined, browser: 'fr-CA', language: 'fr' },
    { remembered: undefined, browser: 'en-US', language: 'en' },
    { remembered: undefined, browser: 'de', language: 'en' },
    { remembered: 'en', browser: 'fr-CA', language: 'en' },
    { remembered: 'fr-CA', browser: 'en-CA', language: 'en' },
    { remembered: 'EN', browser: 'fr', language: 'fr' },
  ])(
    'is $language with $remembered remembered and a browser in $browser',
    ({ remembered, browser, language }) => {
      vi.spyOn(navigator, 'language', 'get').mockReturnValue(browser)
      const { languages } = open({ remembered })
      expect(languages()).toEqual([language, language, `${language}-CA`])
      expect(heard).toEqual([])
    },
  )

  it('can be changed for the visit where the browser refuses storage', () => {
    const refuse = () => {
      throw new Error('refused')
    }
    vi.spyOn(navigator, 'language', 'get').mockReturnValue('fr-CA')
    vi.spyOn(Storage.prototype, 'getItem').mockImplementation(refuse)
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(refuse)
    const { choose } = open()
    expect(pageText()).toBe('Outils')
    choose('en')
    expect(pageText()).toBe('Tools')
  })
})

describe('a change of language', () => {
  it('by the person is stored, then announced, even when it is the language in force', () => {
    const { choose, languages } = open({ remembered: 'en' })
    choose('fr')
    expect(languages()).toEqual(['fr', 'fr', 'fr-CA'])
    expect(pageText()).toBe('Outils')
    choose('fr')
    const announced = ['language_changed: fr', 'preferences: fr']
    expect(heard).toEqual([...announced, ...announced])
  })

  it.each([
    { detail: 'en', language: 'en' },
    { detail: 'de', language: 'fr' },
    { detail: '', language: 'fr' },
    { detail: undefined, language: 'fr' },
  ])('restored as "$detail" in a French page leaves $language, without an event', ({ detail, language }) => {
    const { languages } = open({ remembered: 'fr' })
    act(() => sendWindowEvent('talvo-restore-language', detail))
    expect(languages()).toEqual([language, language, `${language}-CA`])
    expect(heard).toEqual([])
  })
})

describe('t', () => {
  const cases: { params?: TextParams; text: string }[] = [
    { text: "That's {{value}}" },
    { params: {}, text: "That's {{value}}" },
    { params: { value: 0 }, text: "That's 0" },
    { params: { value: '$& $1 {{pct}}', pct: 5 }, text: "That's $& $1 {{pct}}" },
    { params: Object.create({ value: 'inherited' }), text: "That's {{value}}" },
  ]
  it.each(cases)('fills in $params as "$text"', ({ params, text }) => {
    expect(open({ remembered: 'en' }).t('field.line.otherUnit', params)).toBe(text)
  })

  it('returns the key itself when it has no text', () => {
    const t: (key: never) => string = open().t
    const keys = ['sector.Moon', 'constructor', '__proto__']
    expect(keys.map((key) => t(key as never))).toEqual(keys)
  })

  it('fails outside a provider', () => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    expect(() => renderHook(() => useLanguage())).toThrow(
      'useLanguage must be used within a LanguageProvider',
    )
  })
})

describe('a screen with a family of texts', () => {
  const Close = () => useLanguage('patchNotes').t('patchNotes.close')
  const Debts = () => useLanguage('debt').t('debt.debtFreeIn')

  /** Holds back the texts of a family until the test lets them arrive or fail. */
  function hold(language: Language, family: TextFamily) {
    const load: () => Promise<unknown> = TRANSLATIONS[language][family]
    let arrive = () => {}
    let fail = (_error: Error) => {}
    const gate = new Promise<void>((resolve, reject) => {
      arrive = resolve
      fail = reject
    })
    vi.spyOn(TRANSLATIONS[language], family).mockImplementation((() => gate.then(load)) as never)
    return {
      arrive: () => act(async () => arrive()),
      fail: () => act(async () => fail(new Error('offline'))),
    }
  }

  it('waits for them, and is never half translated', async () => {
    const english = hold('en', 'patchNotes')
    const waiting = (
      <Suspense fallback="…">
        <Close />
      </Suspense>
    )
    const { choose, languages } = await act(async () => open({ remembered: 'en', shows: waiting }))
    expect(pageText()).toBe('Tools…')
    await english.arrive()
    await vi.waitFor(() => expect(pageText()).toBe('ToolsClose'))

    const french = hold('fr', 'patchNotes')
    choose('fr')
    expect(pageText()).toBe('ToolsClose')
    expect(languages()).toEqual(['en', 'fr', 'en-CA'])
    await french.arrive()
    await vi.waitFor(() => expect(pageText()).toBe('OutilsFermer'))
  })

  it('keeps its language when the other one fails to load, remembers the choice and can try again', async () => {
    await loadTexts('en', 'debt')
    const { choose, languages } = open({ remembered: 'en', shows: <Debts /> })
    const french = hold('fr', 'debt')
    choose('fr')
    await french.fail()
    expect(pageText()).toBe('ToolsDebt-free in')
    expect(languages()).toEqual(['en', 'fr', 'en-CA'])
    expect(heard).toEqual(['preferences: fr'])

    vi.restoreAllMocks()
    choose('fr')
    await vi.waitFor(() => expect(pageText()).toBe('OutilsSans dettes dans'))
  })

  it('follows the last choice while an earlier one is still loading', async () => {
    await loadTexts('en', 'ai')
    const { choose, languages } = open({ remembered: 'en' })
    const french = hold('fr', 'ai')
    choose('fr')
    choose('en')
    await french.arrive()
    expect(languages()).toEqual(['en', 'en', 'en-CA'])
  })
})
