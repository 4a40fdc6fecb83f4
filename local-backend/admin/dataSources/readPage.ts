import { type Figures, flatScalars } from './figures'

interface PageNumbers {
  plain: ReadonlySet<number>
  /** The numbers that had a percent sign. */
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

/**
 * The visible text of a page. A tag that isn't closed counts up to the end of the page: otherwise a broken page could
 * take hours.
 */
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
  // A whole number needs its percent sign, since "5" is on every page. "5.95" doesn't, because tables often name the
  // unit only in their heading.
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
 * Tells which of our figures an official page doesn't contain any more. Every page has its own layout, which changes
 * without notice, so the figures may be anywhere on it. A person has to look up what is missing.
 */
export function missingOn(html: string, figures: Figures): string[] {
  const numbers = numbersOf(html)
  return expected(figures).flatMap(([name, value]) => (isOn(numbers, value) ? [] : [`${name} (${value})`]))
}
