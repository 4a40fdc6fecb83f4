// The state of the sources in a new data folder. An operator finds one of each kind of work: last year's brackets with
// this year's waiting, a copy that has grown old, a site that can't be asked, and two sources that disagree.
import { randomUUID } from 'node:crypto'
import { isWeekly, type SourceDefinition } from './catalogue'
import type { Figures } from './figures'
import type { Snapshot, SourceRecord } from './snapshots'

const DAY_MS = 24 * 3_600_000

/** Nothing here asks an official site: a refresh reads the application's own figures, and names where they stand. */
export const OWN_COPY = 'client/src/data'
export const CRON = `cron, ${OWN_COPY}`

export const NOT_FETCHED = 'Revenu Québec’s site shuts out programs. Enter its figures by hand.'

/** Approved figures that differ from the application's own. They are those of 2025. */
const FORMER: Readonly<Record<string, Figures>> = {
  'tax-federal': {
    bpa: 16_129,
    brackets: [
      { min: 0, max: 57_375, rate: 0.145 },
      { min: 57_375, max: 114_750, rate: 0.205 },
      { min: 114_750, max: 177_882, rate: 0.26 },
      { min: 177_882, max: 253_414, rate: 0.29 },
      { min: 253_414, max: null, rate: 0.33 },
    ],
  },
  qpp: { scalars: { QPP_RATE: 0.064, QPP_BASIC_EXEMPTION: 3_500, QPP_MAX_PENSIONABLE_EARNINGS: 71_300 } },
}

const DAYS_AGO: Readonly<Record<string, number>> = { 'tax-federal': 2, oas: 130, qpp: 150, cmhc: 60 }
const USUAL_DAYS_AGO = 12
const WEEKLY_DAYS_AGO = 4

export function preparedRecord(source: SourceDefinition, nowMs: number): SourceRecord {
  const { key, own } = source
  const daysAgo = DAYS_AGO[key] ?? (isWeekly(source) ? WEEKLY_DAYS_AGO : USUAL_DAYS_AGO)
  const by = isWeekly(source) ? CRON : OWN_COPY
  const at = (days: number) => new Date(nowMs - days * DAY_MS).toISOString()
  const copy = (figures: Figures, status: Snapshot['status'], days: number): Snapshot => ({
    id: randomUUID(),
    figures,
    status,
    at: at(days),
    by,
  })
  const snapshots = [copy(FORMER[key] ?? own, 'approved', key === 'tax-federal' ? 300 : daysAgo)]
  if (key === 'tax-federal') snapshots.push(copy(own, 'pending', daysAgo))
  return {
    key,
    snapshots,
    fetchedAt: at(daysAgo),
    ...(key === 'tax-qc' ? { fetchedBy: null, failure: NOT_FETCHED } : { fetchedBy: by, failure: null }),
  }
}
