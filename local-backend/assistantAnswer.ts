// Replaces the assistant on one machine. It doesn't understand questions, but what it says about the holdings is true.
import type { SnapshotEntryWire } from '../client/src/data/wire/assistant'
import { formatCurrency, formatPercent } from '../client/src/lib/format'
import type { Language } from '../client/src/lib/language'
import { isCashTicker } from '../client/src/state/portfolio/cashTicker'
import { TEXTS as ENGLISH } from '../client/src/texts/dictionary/en/securities'
import { TEXTS as FRENCH } from '../client/src/texts/dictionary/fr/securities'
import { sectorLabel } from '../client/src/texts/sectorLabel'

/**
 * All words are in lower case, as `languageOf` compares them, and none is in both sets, so a word
 * counts for one language at most.
 */
const COMMON_WORDS: Record<Language, ReadonlySet<string>> = {
  en: new Set('the is are am my what which how do does much many in of and have i this'.split(' ')),
  fr: new Set(
    'le la les des du de une est sont suis mon ma mes quel quelle quels quelles combien comment dans et ai je ce'.split(
      ' ',
    ),
  ),
}

/** Finds the language by its most common words. If that isn't clear, the page's language is used. */
export function languageOf(question: string, ofPage: Language): Language {
  // Takes runs of letters, accented ones included, so punctuation and digits separate words. A
  // question without letters gives null, hence the empty list.
  const words = question.toLowerCase().match(/\p{L}+/gu) ?? []
  const count = (language: Language) => words.filter((word) => COMMON_WORDS[language].has(word)).length
  // "What is my largest position?" has three English words and no French one, so the lead is -3
  // and the answer is English. A bare "RY.TO?" has none of either, and the page's language
  // decides.
  const lead = count('fr') - count('en')
  return lead === 0 ? ofPage : lead > 0 ? 'fr' : 'en'
}

function sectorName(sector: string | undefined, language: Language) {
  // A key that the dictionary lacks is shown as it is.
  const names: Readonly<Record<string, string>> = language === 'fr' ? FRENCH : ENGLISH
  return sectorLabel(sector, (key) => names[key] ?? key)
}

/** The largest sum, and its share of the total in percent. */
function largest(parts: readonly { name: string; value: number }[]) {
  // Parts with the same name are added up first, so `count` is the number of different names. With
  // A 30, B 50 and A 40, A leads with 70 of 120, which is 58.3 percent, and the count is 2.
  // Between equal sums, the name that came first wins. If the total is 0, the percentage is not a
  // number, so callers must check `total` before they use it.
  const sums = new Map<string, number>()
  for (const { name, value } of parts) sums.set(name, (sums.get(name) ?? 0) + value)
  const [name = '', value = 0] = [...sums].sort(([, a], [, b]) => b - a)[0] ?? []
  const total = parts.reduce((sum, part) => sum + part.value, 0)
  return { name, percent: (value / total) * 100, count: sums.size, total }
}

/**
 * Both languages need the same keys with the same parameters, because `answerFromHoldings` picks
 * one set and then uses it without regard to the language.
 */
const TEXTS = {
  en: {
    none: 'There are no holdings in this portfolio.',
    worthless: 'None of the holdings in this portfolio has a value yet.',
    count: (count: number, total: string) =>
      count === 1
        ? `This portfolio has 1 position, worth ${total}.`
        : `This portfolio has ${count} positions, worth ${total} in all.`,
    largest: (name: string, share: string) => `The largest is ${name}, with ${share}.`,
    sector: (name: string, share: string) => `By sector, ${name} has the largest share, with ${share}.`,
    sample: 'This is a sample answer, counted from your holdings: no AI was asked.',
  },
  fr: {
    none: 'Ce portefeuille ne contient aucun titre.',
    worthless: 'Aucun titre de ce portefeuille n’a encore de valeur.',
    count: (count: number, total: string) =>
      count === 1
        ? `Ce portefeuille compte 1 position, d’une valeur de ${total}.`
        : `Ce portefeuille compte ${count} positions, d’une valeur totale de ${total}.`,
    largest: (name: string, share: string) => `La plus grande est ${name}, avec ${share}.`,
    sector: (name: string, share: string) =>
      `Par secteur, la plus grande part revient à ${name}, avec ${share}.`,
    sample:
      'Ceci est un exemple de réponse, calculé à partir de vos titres\u00a0: aucune IA n’a été consultée.',
  },
}

/** `rates` are Canadian dollars for one unit of each currency. */
export function answerFromHoldings(
  holdings: readonly SnapshotEntryWire[],
  rates: Readonly<Record<string, number>>,
  language: Language,
): string {
  const text = TEXTS[language]
  // 100 in a currency with the rate 1.35 counts as 135. A holding without a currency is taken as
  // CAD, for which `rates` needs an entry as well. A missing value or rate counts as 0, so the
  // holding still counts as a position but adds nothing to the total.
  const values = holdings.map(
    ({ totalValue, currency = 'CAD' }) => (totalValue || 0) * (rates[currency] ?? 0),
  )
  const parts = (nameOf: (holding: SnapshotEntryWire) => string) =>
    holdings.map((holding, place) => ({ name: nameOf(holding), value: values[place] ?? 0 }))
  // All cash tickers share one translated name, so cash in several currencies is a single
  // position.
  const position = largest(
    parts(({ ticker }) => (isCashTicker(ticker) ? sectorName('Cash', language) : ticker)),
  )
  // Written as "not above 0" so that a total that is not a number also ends here. Below this line,
  // dividing by the total is possible.
  if (!(position.total > 0)) return `${holdings.length === 0 ? text.none : text.worthless}\n\n${text.sample}`
  const sector = largest(parts((holding) => sectorName(holding.sector, language)))
  const share = (percent: number) => formatPercent(percent, language, 0)
  return [
    text.count(position.count, formatCurrency(position.total, language)),
    text.largest(position.name, share(position.percent)),
    `${text.sector(sector.name, share(sector.percent))}\n\n${text.sample}`,
  ].join(' ')
}
