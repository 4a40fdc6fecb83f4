import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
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

const folder = join(import.meta.dirname, '../..')
const code = readdirSync(folder, { recursive: true, encoding: 'utf8' })
  .filter((name) => /\.tsx?$/.test(name) && !/\.test\.|dictionary/.test(name))
  .map((name) => readFileSync(join(folder, name), 'utf8'))
  .join('\n')

it('has no text that nothing reads', () => {
  // `table.preset.${preset}`. Market data brings the other keys that no code names, such as a country.
  const beginnings = [...code.matchAll(/`((?:\w+\.)+)\$\{/g)].map(([, beginning = '']) => beginning)
  const isRead = (key: string) =>
    code.includes(`'${key}'`) ||
    key.startsWith('assetClass.') ||
    beginnings.some((beginning) => key.startsWith(beginning))
  expect(english.map(([key]) => key).filter((key) => !isRead(key))).toEqual([])
})

it('has one kind of apostrophe in French, in the screens’ own texts too', () => {
  expect(french.filter(([, text]) => text.includes("'"))).toEqual([])
  expect(code.match(/\bfr:(.*=>)?\s+.*\p{L}'\p{L}.*/gu)).toBeNull()
})

it("writes the tax year's figures in the way of each language", () => {
  const key = 'rentbuy.tip.downPayment'
  expect(Object.fromEntries(english)[key]).toContain('5% under $500,000')
  expect(Object.fromEntries(french)[key]).toContain('5\u00a0% sous 500\u00a0000\u00a0$')
})
