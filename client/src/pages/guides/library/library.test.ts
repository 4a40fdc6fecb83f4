import { expect, test } from 'vitest'
import { GUIDE_SLUGS, type GuideSlug } from '../../../data/guides'
import { VERIFIED_GROUPS } from '../../../data/verifiedGroups'
import { TFSA_ANNUAL_LIMITS } from '../../../data/taxYear/registeredAccounts'
import type { Guide } from './guide'
import { GUIDE_MODULES } from './modules'
import { federalBracketRows, QUEBEC_AND_ELSEWHERE, quebecBracketRows } from './quebecTables'
import { SUMMARIES } from './summaries'
import { tfsaLimitRows } from './tfsaLimits'

const load = async (slug: GuideSlug) => (await GUIDE_MODULES[slug]()).GUIDE

/** Every text of a guide in one language, a line each. Figures that both languages share stand in both. */
function textIn(language: 'en' | 'fr', part: unknown): string {
  if (typeof part === 'string') return part
  if (!part || typeof part !== 'object') return ''
  if ('en' in part && 'fr' in part) return String(part[language])
  return Object.values(part)
    .map((inner) => textIn(language, inner))
    .join('\n')
}

const counts = ({ sections, faq }: Guide) => {
  const blocks = sections.flatMap(({ body }) => body)
  const ofKind = (kind: string) => blocks.filter((block) => 'kind' in block && block.kind === kind).length
  return [sections.length, faq.length, ofKind('table'), ofKind('rrifChart')]
}

/** Sections, questions, tables and charts. */
const SHAPES: Readonly<Record<GuideSlug, readonly number[]>> = {
  'tfsa-contribution-room': [4, 4, 1, 0],
  'rrsp-vs-tfsa-vs-fhsa': [5, 5, 1, 0],
  'fhsa-first-home-savings-account': [5, 4, 1, 0],
  'hbp-rrsp-home-buyers-plan-canada': [5, 4, 1, 0],
  'dividend-tax-credit-canada': [5, 4, 1, 0],
  'rrsp-meltdown-strategy-canada': [5, 4, 0, 1],
  'resp-canada-education-savings': [4, 4, 1, 0],
  'income-splitting-retirement-canada': [4, 4, 1, 0],
  'lira-lif-locked-in-accounts-canada': [4, 4, 1, 1],
  'mortgage-affordability-canada': [6, 5, 1, 0],
  'quebec-income-tax': [6, 5, 3, 0],
  'rent-vs-buy-canada': [6, 5, 1, 0],
  'debt-avalanche-vs-snowball': [6, 5, 1, 0],
  'capital-gains-investment-property-canada': [6, 5, 1, 0],
  'cpp-oas-when-to-start-canada': [6, 5, 1, 0],
  'retirement-withdrawal-strategies-canada': [6, 4, 1, 1],
}

test.each(GUIDE_SLUGS)('%s is whole, and writes figures as each language does', async (slug) => {
  const guide = await load(slug)
  expect(counts(guide)).toEqual(SHAPES[slug])
  expect(guide.tldr).toHaveLength(3)
  for (const block of guide.sections.flatMap(({ body }) => body)) {
    if (!('rows' in block)) continue
    for (const row of block.rows) expect(row).toHaveLength(block.headers.length)
  }
  const [english, french] = (['en', 'fr'] as const).map((language) =>
    textIn(language, [
      SUMMARIES[slug],
      guide.intro,
      guide.tldr,
      guide.sections,
      guide.faq,
      guide.callToAction,
    ]),
  )
  const wrongEnglish = /.{0,20}(\d[ \u00a0][%$]|\d\u00a0\d|'|undefined|NaN|\[object).{0,9}/g
  const wrongFrench =
    /.{0,20}(\$\d|\d[%$]|\d\.\d|\d,\d{3}(?!\d)(?!\u00a0%)|[^\u00a0\n][?:%$»]|«[^\u00a0]|\d ans?\b|'|undefined|NaN|\[object).{0,9}/g
  expect(english?.match(wrongEnglish)).toBeNull()
  expect(french?.match(wrongFrench)).toBeNull()
})

test('French guides lead to French official pages', async () => {
  const guides = await Promise.all(GUIDE_SLUGS.map(load))
  const shown = new Set<string>(guides.flatMap(({ verifiedGroups = [] }) => verifiedGroups))
  const pages = [
    ...guides.flatMap(({ sources = [] }) => sources.map(({ url }) => url)),
    ...VERIFIED_GROUPS.filter(({ id }) => shown.has(id)).map(({ source }) => source),
  ]
  const french = pages.map((page) => textIn('fr', page))
  expect(
    french.filter((address, i) => address.includes('/en/') || address === textIn('en', pages[i])),
  ).toEqual([])
})

test('the guide to the TFSA follows the limits', async () => {
  const guide = await load('tfsa-contribution-room')
  expect(guide.intro.en).toMatch(/\$7,000.*\$109,000/)
  expect(guide.intro.fr).toMatch(/7\u00a0000\u00a0\$.*109\u00a0000\u00a0\$/)

  const inEnglish = (limits: Readonly<Record<number, number>>, year: number) =>
    tfsaLimitRows(limits, year).map((row) => row.map((cell) => textIn('en', cell)).join(' '))
  expect(inEnglish(TFSA_ANNUAL_LIMITS, 2026)).toEqual([
    '2009-2012 $5,000',
    '2013-2014 $5,500',
    '2015 $10,000',
    '2016-2018 $5,500',
    '2019-2022 $6,000',
    '2023 $6,500',
    '2024-2026 $7,000',
  ])
  const nextYear = { ...TFSA_ANNUAL_LIMITS, 2027: 7_500 }
  expect(inEnglish(nextYear, 2027).slice(-2)).toEqual(['2024-2026 $7,000', '2027 $7,500'])
  expect(inEnglish(nextYear, 2026)).toHaveLength(7)
})

test('the tables of Quebec’s income tax follow the brackets', () => {
  const row = (language: 'en' | 'fr', cells: unknown) =>
    textIn(language, cells).replaceAll('\n', ' | ').replaceAll('\u00a0', '_')
  expect(quebecBracketRows().map((cells) => row('en', cells))).toEqual([
    '1st | 14% | $0 to $54,345',
    '2nd | 19% | $54,345 to $108,680',
    '3rd | 24% | $108,680 to $132,245',
    '4th | 25.75% | Over $132,245',
  ])
  expect(row('fr', quebecBracketRows()[0])).toBe('1er | 14_% | 0_$ à 54_345_$')
  expect(row('fr', quebecBracketRows()[3])).toBe('4e | 25,75_% | Au-dessus de 132_245_$')
  expect(federalBracketRows().map((cells) => row('en', cells))).toEqual([
    '1st | 14% | 11.69% | $0 to $58,523',
    '2nd | 20.5% | 17.12% | $58,523 to $117,045',
    '3rd | 26% | 21.71% | $117,045 to $181,440',
    '4th | 29% | 24.21% | $181,440 to $258,482',
    '5th | 33% | 27.56% | Over $258,482',
  ])
  expect(QUEBEC_AND_ELSEWHERE.map((cells) => row('en', cells))).toEqual([
    'Public pension plan | QPP — 6.3% to $74,600 | CPP — 5.95% to $74,600',
    'Parental insurance | QPIP — 0.43% to $103,000 | Bundled into federal EI (no separate plan)',
    'Employment Insurance | 1.3% to $68,900 (reduced rate) | 1.63% to $68,900 (standard rate)',
    'Federal tax abatement | Basic federal tax cut by 16.5% | None',
  ])
})
