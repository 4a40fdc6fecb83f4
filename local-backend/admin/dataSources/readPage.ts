import { type Figures, flatScalars } from './figures'

interface PageNumbers {
  plain: ReadonlySet<number>
  /** Those with a percent sign. */
  percent: ReadonlySet<number>
}

const ENTITIES: Readonly<Record<string, string>> = {
  nbsp: ' ',
  amp: '&',
  lt: '<',
  gt: '>',
  ensp: ' ',
  thinsp: ' ',
}

/** What can be read on a page, without its code. What isn't closed reaches to the end, or a broken page takes hours. */
const textOf = (html: string) =>
  html
    .replace(/<(script|style)\b[\s\S]*?(?:<\/\1\s*>|$)/gi, ' ')
    .replace(/<[^>]*(?:>|$)/g, ' ')
    .replace(/&#(x?)([\da-f]+);/gi, (_, isHex, code) => {
      const point = Number.parseInt(code, isHex ? 16 : 10)
      return point <= 0x10ffff ? String.fromCodePoint(point) : ' '
    })
    .replace(/&(\w+);/g, (entity, name) => ENTITIES[name] ?? entity)

function numbersOf(html: string): PageNumbers {
  const [plain, percent] = [new Set<number>(), new Set<number>()]
  for (const [, number = '', sign] of textOf(html).matchAll(
    /(\d{1,3}(?:,\d{3})+(?:\.\d+)?|\d+(?:\.\d+)?)(\s?%)?/g,
  )) {
    const value = Number(number.replaceAll(',', ''))
    plain.add(value)
    if (sign) percent.add(value)
  }
  return { plain, percent }
}

function isOn({ plain, percent }: PageNumbers, figure: number) {
  if (plain.has(figure)) return true
  if (figure >= 1) return false
  const inPercent = Number((figure * 100).toFixed(6))
  // "5" stands on every page; "5.95" doesn't, and tables name the unit in their head.
  return percent.has(inPercent) || (!Number.isInteger(inPercent) && plain.has(inPercent))
}

/** What must stand on the page, by name. Of figures by year the latest will do: pages drop the oldest. */
function expected(figures: Figures): [name: string, value: number][] {
  if ('matrix' in figures) return []
  if ('scalars' in figures) {
    return Object.entries(figures.scalars).flatMap(([name, value]) => {
      if (typeof value === 'number') return [[name, value]]
      const latest = Array.from(flatScalars({ [name]: value })).at(-1)
      return latest ? [latest] : []
    })
  }
  return [
    ['basic personal amount', figures.bpa],
    ...figures.brackets.flatMap(({ max, rate }, index): [string, number][] => [
      [`rate ${index + 1}`, rate],
      ...(typeof max === 'number' ? [[`bound ${index + 1}`, max] as [string, number]] : []),
    ]),
  ]
}

/**
 * Whether an official page still says what we hold. Every page has its own layout, and each changes without notice: the
 * figures are looked for, wherever they stand. What is missing must be looked up by a person.
 */
export function missingOn(html: string, figures: Figures): string[] {
  const numbers = numbersOf(html)
  return expected(figures).flatMap(([name, value]) => (isOn(numbers, value) ? [] : [`${name} (${value})`]))
}
