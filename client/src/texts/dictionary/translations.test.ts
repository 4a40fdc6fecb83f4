import { expect, it } from 'vitest'
import type { Language } from '../../lib/language'
import { TRANSLATIONS, type TextFamily } from './translations'

const families = Object.keys(TRANSLATIONS.en) as TextFamily[]

async function textsOf(language: Language): Promise<[key: string, text: string][]> {
  const loaded = await Promise.all(families.map((family) => TRANSLATIONS[language][family]()))
  return loaded.flatMap(({ TEXTS }) => Object.entries(TEXTS))
}

const english = await textsOf('en')
const french = await textsOf('fr')

it('has each key once', () => {
  expect(new Set(english.map(([key]) => key)).size).toBe(english.length)
})

it('has no empty text', () => {
  expect([...english, ...french].filter(([, text]) => !text.trim())).toEqual([])
})

it('has the same placeholders and markers in both languages', () => {
  const placeholders = ([key, text]: [string, string]) => [key, (text.match(/\{+\w+\}+/g) ?? []).sort()]
  expect(Object.fromEntries(french.map(placeholders))).toEqual(Object.fromEntries(english.map(placeholders)))
})

it("writes the tax year's figures in the way of each language", () => {
  const key = 'fhsa.annualRoom'
  expect(Object.fromEntries(english)[key]).toBe('Annual room: $8,000 · Lifetime: $40,000')
  expect(Object.fromEntries(french)[key]).toBe(
    'Droits annuels\u00a0: 8\u00a0000\u00a0$ · Maximum à vie\u00a0: 40\u00a0000\u00a0$',
  )
})
