// Converts the price index from the table beside it into the client's format: node scripts/price-index.mjs
import { readFileSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'

const folder = resolve(import.meta.dirname, '../client/src/data/priceIndex')

/** Each series: its first year, then one value a year in tenths. @type {Map<string, { first: number, tenths: number[] }>} */
const series = new Map()
const [, ...rows] = readFileSync(resolve(folder, 'consumer-price-index.csv'), 'utf8').trim().split(/\r?\n/)
for (const row of rows) {
  const [region, category, year, index] = row.split(',')
  const name = `${region} ${category}`
  const known = series.get(name) ?? { first: Number(year), tenths: [] }
  if (Number(year) !== known.first + known.tenths.length) throw new Error(`${name} has a gap before ${year}`)
  known.tenths.push(Math.round(Number(index) * 10))
  series.set(name, known)
}

const lines = [...series].map(
  ([name, { first, tenths }]) => `  '${name}':\n    '${first} ${tenths.join(' ')}',`,
)
writeFileSync(
  resolve(folder, 'series.ts'),
  `// Made by scripts/price-index.mjs from consumer-price-index.csv: change that table, not this file.
// Statistics Canada, table 18-10-0005-01, annual averages, 2002 = 100 (Statistics Canada Open Licence).

/** The first year, then the index of every year from there on, in tenths. */
export const PRICE_INDEX_SERIES: Readonly<Record<string, string>> = {
${lines.join('\n')}
}
`,
)
console.log(`${series.size} series written.`)
