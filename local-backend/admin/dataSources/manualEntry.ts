/*
 * Prepares the form for manual entries and reads back what was typed into it. manualContext offers
 * the approved figures of a source and of those that share its page. readManual checks the data
 * for one source against the shape of its approved figures, then merges the result with the copy
 * that is waiting, if there is one. Bad input is refused by throwing, and nothing is stored here:
 * the caller gets the figures.
 */
import { isDeepStrictEqual } from 'node:util'
import type {
  BracketWire,
  ManualEntryContextWire,
  ManualFieldWire,
  ManualValueWire,
  MatrixWire,
} from '../../../client/src/data/wire/admin/dataSources'
import { isRecord } from '../../../client/src/lib/record'
import { invalid } from '../../refusal'
import { CATALOGUE, type PageGroup, type SourceDefinition } from './catalogue'
import type { Figures, Scalars } from './figures'
import { approvedOf, pendingOf, type Snapshots } from './snapshots'

const GROUPS: Record<PageGroup, { title: string; titleFr: string }> = {
  'revenu-quebec': {
    title: 'Revenu Québec: rates of the year',
    titleFr: 'Revenu Québec\u00a0: taux de l’année',
  },
  'plan-limits': {
    title: 'Limits of registered plans',
    titleFr: 'Plafonds des régimes enregistrés',
  },
  'oas-payments': {
    title: 'Old Age Security payments',
    titleFr: 'Versements de la Sécurité de la vieillesse',
  },
}

const RATE_HINTS = {
  hint: 'As a decimal: 0.05 is 5%.',
  hintFr: 'En décimales\u00a0: 0,05 vaut 5\u00a0%.',
}

function describe(source: SourceDefinition, name: string): ManualFieldWire {
  const field = source.fields.find((one) => one.name === name)
  const { label, labelFr } = field ?? { label: name, labelFr: name }
  const { own, province } = source
  if ('bpa' in own) {
    // The order of the fields matters: the first is the basic amount, the second the table of
    // brackets. valuesOf and readTyped rely on the same order.
    const isTable = source.fields[1]?.name === name
    return {
      label,
      labelFr,
      format: isTable ? 'brackets' : 'number',
      ...(province && { provinceCode: province }),
      ...(!isTable && { example: String(own.bpa) }),
    }
  }
  const value = 'scalars' in own ? own.scalars[name] : undefined
  // A name that has no single number among the source's own figures is shown as figures by year.
  // That covers the fields of a matrix as well.
  if (typeof value !== 'number') return { label, labelFr, format: 'year-keyed' }
  // Values below 1 are taken for rates: 0.064 gets the hint about decimals, 3500 doesn't.
  return { label, labelFr, format: 'number', example: String(value), ...(value < 1 && RATE_HINTS) }
}

function valuesOf(source: SourceDefinition, figures: Figures): Record<string, ManualValueWire> | MatrixWire {
  if ('matrix' in figures) return figures.matrix
  if ('scalars' in figures) return figures.scalars
  const [bpa, table] = source.fields.map(({ name }) => name)
  const { province } = source
  // Figures of a province are wrapped under its code, so 12000 for ON becomes { ON: 12000 }.
  // ofProvince in readTyped takes the wrapping off again.
  const keyed = <T>(value: T) => (province ? { [province]: value } : value)
  return { [bpa ?? '']: keyed(figures.bpa), [table ?? '']: keyed(figures.brackets) } as Record<
    string,
    ManualValueWire
  >
}

/** What the form for manual entries shows: the source, and the others whose figures are on the same page. */
export function manualContext(snapshots: Snapshots, key: string): ManualEntryContextWire {
  const { source } = snapshots.find(key)
  const { group, shape, sourceUrl } = source
  const together = group ? CATALOGUE.filter((one) => one.group === group) : [source]
  const byKey = <T>(valueOf: (one: SourceDefinition) => T) =>
    Object.fromEntries(together.map((one) => [one.key, valueOf(one)]))
  // The values are the approved figures, or the source's own if none are approved, but not those
  // that are waiting. readManual compares with the same figures to find out what was typed, so
  // both must start from the same copy.
  return {
    shape,
    ...(group && { group: { ...GROUPS[group], sourceUrl } }),
    fields: together.flatMap((one) =>
      one.fields.map(({ name }) => ({ sourceKey: one.key, fieldName: name })),
    ),
    meta: byKey((one) => Object.fromEntries(one.fields.map(({ name }) => [name, describe(one, name)]))),
    values: byKey((one) => valuesOf(one, approvedOf(snapshots.find(one.key).record)?.figures ?? one.own)),
  }
}

const isNumber = (value: unknown): value is number => typeof value === 'number' && Number.isFinite(value)

function readBrackets(given: unknown, field: string): BracketWire[] {
  if (!Array.isArray(given) || given.length === 0)
    throw invalid(`${field} must be a list of brackets.`, { field })
  const brackets = given.map((bracket: unknown): BracketWire => {
    // A bracket without max counts as one without an upper bound. Anything that isn't a record
    // fails the next check, since it has no min.
    const { min, max = null, rate } = isRecord(bracket) ? bracket : {}
    if (!isNumber(min) || !isNumber(rate) || !(max === null || isNumber(max))) {
      throw invalid(`Each of the ${field} needs min and rate.`, { field })
    }
    return { min, max, rate }
  })
  for (const [index, { min, max, rate }] of brackets.entries()) {
    const place = `Bracket ${index + 1} of ${field}`
    // The first bracket must begin at 0, each later one exactly at the bound before it: after 0 to
    // 57375, a min of 57376 is refused. An earlier bracket without a bound can't reach this as a
    // 0, because the next check has already refused it.
    if (min !== (brackets[index - 1]?.max ?? 0)) {
      throw invalid(`${place} must begin where the one before ends.`, { field })
    }
    if ((max === null) !== (index === brackets.length - 1)) {
      throw invalid(`${place}: the last one alone has no upper bound.`, { field })
    }
    // Catches rates typed as percentages: 20.5 is refused, 0.205 passes.
    if (rate < 0 || rate > 1) throw invalid(`${place}: the rate is a decimal, such as 0.205.`, { field })
  }
  return brackets
}

/**
 * The known value decides just the shape, a number or numbers by year. Its amount isn't compared
 * with the given one.
 */
function readScalar(given: unknown, known: Scalars[string], field: string): Scalars[string] {
  if (typeof known === 'number') {
    if (!isNumber(given)) throw invalid(`${field} must be a number.`, { field })
    return given
  }
  // Anything but a record becomes an empty list, which is refused like a record without years.
  const years = isRecord(given) ? Object.entries(given) : []
  if (years.length === 0 || !years.every(([year, value]) => /^\d{4}$/.test(year) && isNumber(value))) {
    throw invalid(`${field} must be numbers by year.`, { field })
  }
  return Object.fromEntries(years) as Record<string, number>
}

/** Reads the whole table. It can get more years, but no new regions or categories. */
function readMatrix(given: Record<string, unknown>, known: MatrixWire): MatrixWire {
  // Goes through the known regions and categories, so others in the input are left out without a
  // refusal. A known one that is missing has no years and is refused.
  const rows = Object.entries(known).map(([region, categories]) => {
    const row = given[region]
    const read = Object.keys(categories).map((category) => {
      const field = `${region}, ${category}`
      const years = isRecord(row) ? row[category] : undefined
      // The empty record stands for "by year" and makes readScalar expect four-digit years.
      return [category, readScalar(years, {}, field)]
    })
    return [region, Object.fromEntries(read)]
  })
  return Object.fromEntries(rows)
}

/**
 * `typed` began as a copy of `approved`: what differs from that was typed, all the rest is taken from `waiting`. A list is
 * one value.
 */
function merge(approved: unknown, typed: unknown, waiting: unknown): unknown {
  // With 16129 approved and 16452 waiting, a typed 16129 gives 16452, while a typed 16500 stays
  // 16500.
  if (isDeepStrictEqual(typed, approved)) return waiting
  if (!isRecord(approved) || !isRecord(typed) || !isRecord(waiting)) return typed
  const names = [...new Set([...Object.keys(typed), ...Object.keys(waiting)])]
  const merged = names.map((name) => [name, merge(approved[name], typed[name], waiting[name])])
  // A year that was approved but is missing from the typed figures comes out as undefined and is
  // dropped here. One that exists only in the waiting copy is kept, since it is equally absent
  // from the other two.
  return Object.fromEntries(merged.filter(([, value]) => value !== undefined))
}

/**
 * Reads what an operator typed. Fields that they left unchanged stay as approved, unless a change of them is already
 * waiting.
 */
export function readManual(snapshots: Snapshots, key: string, data: Record<string, unknown>): Figures {
  const { source, record } = snapshots.find(key)
  const approved = approvedOf(record)?.figures ?? source.own
  const typed = readTyped(source, approved, data)
  // If nothing is waiting, the approved figures take that place, and the result is simply what was
  // typed.
  return merge(approved, typed, pendingOf(record)?.figures ?? approved) as Figures
}

function readTyped(source: SourceDefinition, known: Figures, data: Record<string, unknown>): Figures {
  const { key } = source
  if ('matrix' in known) return { matrix: readMatrix(data, known.matrix) }
  const given = Object.entries(data)
  const names = source.fields.map(({ name }) => name)
  // A misspelt name is refused, since it would otherwise be lost without notice.
  const stranger = given.find(([name]) => !names.includes(name))
  if (stranger) throw invalid(`${key} has no ${stranger[0]}.`, { field: stranger[0] })
  if (given.length === 0) throw invalid('There is nothing to save.')

  if ('scalars' in known) {
    // Scalars that aren't given keep their known value. One with years is replaced as a whole, so
    // its years must all be given.
    const typed = given.map(([name, value]) => [name, readScalar(value, known.scalars[name] ?? 0, name)])
    return { scalars: { ...known.scalars, ...Object.fromEntries(typed) } }
  }
  const [bpaName = '', tableName = ''] = names
  const ofProvince = (value: unknown) => (source.province && isRecord(value) ? value[source.province] : value)
  const [bpa, table] = [ofProvince(data[bpaName]), ofProvince(data[tableName])]
  // An amount or table that is undefined counts as not given, and the known one stays.
  if (bpa !== undefined && !isNumber(bpa)) throw invalid(`${bpaName} must be a number.`, { field: bpaName })
  return {
    bpa: bpa ?? known.bpa,
    brackets: table === undefined ? known.brackets : readBrackets(table, tableName),
  }
}
