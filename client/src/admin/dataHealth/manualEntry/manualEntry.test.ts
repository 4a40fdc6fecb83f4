import { beforeEach, expect, test, vi } from 'vitest'
import type { ManualEntryContextWire, ManualFieldWire } from '../../../data/wire/admin/dataSources'
import { fakeBackend } from '../../../services/backend/fakeBackend'
import { EMPTY_LINE, withNextLine } from './brackets'
import type { Entry } from './entries'

const backend = await fakeBackend(vi.stubEnv)
const { collectEntries, entryFields } = await import('./entries')
const { fillMatrix } = await import('./matrix')
const { parseLocaleNumber, readYear } = await import('./numbers')
const { isPartial, sendEntries } = await import('./sendEntries')

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 5, 1), toFake: ['Date'] })
  return () => vi.useRealTimers()
})

const field = (format: string, label: string, provinceCode?: string): ManualFieldWire => ({
  format,
  label,
  labelFr: label,
  ...(provinceCode && { provinceCode }),
})

const CONTEXT: ManualEntryContextWire = {
  shape: 'brackets',
  fields: [
    { sourceKey: 'on', fieldName: 'TABLE' },
    { sourceKey: 'on', fieldName: 'BPA' },
    { sourceKey: 'tfsa', fieldName: 'TFSA_LIMITS' },
    { sourceKey: 'ei', fieldName: 'RATE' },
  ],
  meta: {
    on: { TABLE: field('brackets', 'Table', 'ON'), BPA: field('number', 'Basic amount', 'ON') },
    tfsa: { TFSA_LIMITS: field('number', 'Limit') },
  },
  values: {
    on: {
      BPA: { ON: 12.5, QC: 1 },
      TABLE: {
        ON: [
          { min: 0, max: 50_000, rate: 0.05 },
          { min: 50_000, max: null, rate: 0.1 },
        ],
      },
    },
    tfsa: { TFSA_LIMITS: { 2024: 7000, 2025: 7000 } },
  },
}

/** What is sent, and what is refused, after some fields were filled otherwise than they began. */
function collect(typed: Record<string, Entry>, language: 'en' | 'fr' = 'en') {
  const fields = entryFields(CONTEXT)
  const entries = fields.map(({ fieldName, start }) => typed[fieldName] ?? start)
  const { data, problems } = collectEntries(fields, entries, language)
  return { data, refused: problems.map(({ message }) => message) }
}
const table = (...lines: [min: string, max: string, rate: string][]): Entry => ({
  kind: 'brackets',
  lines: lines.map(([min, max, rate]) => ({ min, max, rate })),
})
const yearly = (year: string, value: string): Entry => ({ kind: 'yearly', year, value })
const number = (text: string): Entry => ({ kind: 'number', text })

test('a form begins with what was approved, and sends it with what was typed', () => {
  expect(entryFields(CONTEXT).map(({ fieldName }) => fieldName)).toEqual([
    'BPA',
    'RATE',
    'TFSA_LIMITS',
    'TABLE',
  ])
  const on = { BPA: { ON: 12.5 }, TABLE: (CONTEXT.values.on as Record<string, unknown>).TABLE }
  expect(collect({})).toEqual({ data: { on }, refused: [] })
  const filled = { RATE: number('0,0164'), TFSA_LIMITS: yearly('2025', '7 500'), BPA: number(' ') }
  expect(collect({ ...filled, TABLE: table(['0', '', '']) }, 'fr')).toEqual({
    data: { ei: { RATE: 0.0164 }, tfsa: { TFSA_LIMITS: { 2024: 7000, 2025: 7500 } } },
    refused: [],
  })
})

test('each entry that would be lost or wrong is named', () => {
  const cases: [typed: Record<string, Entry>, refused: string[]][] = [
    [
      { TABLE: table(['0', '', 'abc']) },
      ["Table, bracket 1, rate (decimal): “abc” can't be read as a number"],
    ],
    [
      { TABLE: table(['0', '5 %', '15']) },
      [
        "Table, bracket 1, max ($): “5 %” can't be read as a number",
        'Table, bracket 1, rate (decimal): above 1. Write 15% as 0.15',
      ],
    ],
    [{ TABLE: table(['0', '9', '']) }, ['Table, bracket 1, rate (decimal): missing']],
    [{ TABLE: table(['0', '9', '.1'], ['', '', '.2']) }, ['Table, bracket 2, min ($): missing']],
    [{ BPA: number('-5') }, ["Basic amount: “-5” can't be read as a number"]],
    [{ TFSA_LIMITS: yearly('', '7000') }, ['Limit, year: missing']],
    [{ TFSA_LIMITS: yearly('20', '7000') }, ['Limit, year: “20” is not a year']],
    [{ BPA: number(''), TABLE: table(['', '', '']) }, ['There is nothing to save.']],
  ]
  for (const [typed, refused] of cases) expect(collect(typed).refused).toEqual(refused)
})

test('a new bracket begins where the last one ends', () => {
  expect(withNextLine([{ min: '0', max: '50000', rate: '.1' }]).at(-1)).toEqual({
    ...EMPTY_LINE,
    min: '50000',
  })
  expect(withNextLine([EMPTY_LINE]).at(-1)).toEqual(EMPTY_LINE)
})

test('a table keeps all its years and gains one', () => {
  const matrix = { ON: { food: { 2024: 1 }, rent: { 2024: 2 } }, QC: { food: { 2024: 3 } } }
  const cells = { ON: { food: '1,5', rent: ' ' } }
  expect(fillMatrix(matrix, cells, 2025, 'fr')).toEqual({
    matrix: { ...matrix, ON: { food: { 2024: 1, 2025: 1.5 }, rent: { 2024: 2 } } },
    problems: [],
  })
  expect(fillMatrix(matrix, { ON: { food: '1.5x' } }, 2025, 'en').problems).toHaveLength(1)
  expect(['1899', '1900', '2200', '2201', '2025.5'].map(readYear)).toEqual([null, 1900, 2200, null, null])
  expect([parseLocaleNumber('1,500', 'en'), parseLocaleNumber('1,500', 'fr')]).toEqual([1500, 1.5])
})

test('few values of many are asked about', () => {
  const asked = [2, 3, 4, 5, 8].map((all) => [0, 1, 2, 3, 4].filter((sent) => isPartial(sent, all)))
  expect(asked).toEqual([[], [1], [1], [1, 2], [1, 2, 3]])
})

test('a source that fails is named with its step, and the others are sent', async () => {
  backend.answer = { status: 400, body: { error: 'No', stage: 'persist' } }
  const failures = await sendEntries({ ei: { RATE: 1 }, oas: {}, cpp: { RATE: 2 } })
  expect(failures).toEqual([
    'ei: [persist] [400] POST /admin/data-sources/ei/manual: No',
    'cpp: [persist] [400] POST /admin/data-sources/cpp/manual: No',
  ])
})
