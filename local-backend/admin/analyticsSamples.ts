/*
 * Builds made-up dashboards in the shape that the analytics page reads. Nothing is random: the
 * figures come from fixed base values, a repeating list of factors and the position in the series,
 * and the given time moves only the dates. Two calls on the same UTC day therefore give the same
 * result. Daily series and weekly tables run from the oldest entry to the one dated today.
 */
import type {
  AnalyticsWire,
  CohortWire,
  InsightWire,
  TrendSeriesWire,
} from '../../client/src/data/wire/admin/analytics'

/**
 * Dates are cut from UTC time, which has no clock changes, so a step of this length is always
 * exactly one date.
 */
const DAY_MS = 24 * 3_600_000
const DAYS = 30
const WEEKS = 8

/**
 * Counts from 0: range(3) is [0, 1, 2].
 */
const range = (length: number) => Array.from({ length }, (_, index) => index)
const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0)

/** Factors that make the samples go up and down, by how many days or weeks ago they are. */
const WAVE = [1.08, 1.15, 0.97, 1.04, 0.9, 0.68, 0.74, 1.12, 1.01, 1.09, 0.95]
/**
 * Starts over after the 11 factors, so index 12 gives WAVE[1], 1.15. The index must be a whole
 * number from 0 up; the 1 is only a fallback for the type.
 */
const waveAt = (index: number) => WAVE[index % WAVE.length] ?? 1

export function sampleDashboards(nowMs: number): AnalyticsWire['dashboards'] {
  const dateOf = (daysAgo: number) => new Date(nowMs - daysAgo * DAY_MS).toISOString().slice(0, 10)

  /** One value for each day, growing slowly. */
  function series(label: string, perDay: number): TrendSeriesWire {
    // Day 0 is 29 days ago and day 29 is today. With 13 a day, the first value is 13 × 1.08 × 1 =
    // 14.04, so 14, and the last is 13 × 1.12 × 1.29 = 18.8, so 19.
    const points = range(DAYS).map((day) => ({
      date: dateOf(DAYS - 1 - day),
      value: Math.round(perDay * waveAt(day) * (1 + day / 100)),
    }))
    // Adds up the rounded values, so the total matches the points shown.
    return { label, count: sum(points.map(({ value }) => value)), points }
  }
  // Makes one series for each entry, in the order in which the labels are written.
  const trends = (id: string, name: string, perDay: Record<string, number>): InsightWire => ({
    id,
    name,
    type: 'trends',
    data: Object.entries(perDay).map(([label, value]) => series(label, value)),
  })

  /** The latest week has no figures for returning people, since they have had no time to return. */
  const cohort = (week: number): CohortWire => ({
    date: dateOf((WEEKS - 1 - week) * 7),
    peopleCount: Math.round(92 * waveAt(week)),
    values: range(WEEKS - week).map((after) => ({
      percentage: after === 0 ? 100 : Math.round((58 / Math.sqrt(after)) * waveAt(week + after)),
    })),
  })

  // Steps of the funnel must not rise, as each counts people left from the step before. In the
  // lifecycle, dormant people are negative: week 0 gives −(105 × 1.15), so −121. Shifted indexes
  // keep its curves from moving in step. In the retention table, week 0 is dated 49 days ago and
  // has 8 values, such as 58 ÷ √4 × 0.9 = 26 percent after 4 weeks; week 7 has just the 100.
  return [
    {
      name: 'Growth',
      insights: [
        trends('sign-ups', 'Sign-ups by day', { 'Sign-ups': 13 }),
        trends('sources', 'Visits by source', {
          'Typed address': 88,
          'Search engines': 141,
          Newsletter: 36,
          'Finance forums': 52,
          'Social networks': 23,
        }),
        {
          id: 'first-holding',
          name: 'From the first visit to a portfolio',
          type: 'funnels',
          data: [
            { order: 0, name: 'Opened the site', count: 9_870 },
            { order: 1, name: 'Used a calculator', count: 5_214 },
            { order: 2, name: 'Created an account', count: 1_946 },
            { order: 3, name: 'Added a first holding', count: 1_133 },
            { order: 4, name: 'Came back within a week', count: 702 },
          ],
        },
        trends('languages', 'Sign-ups by language', { English: 9, French: 4 }),
      ],
    },
    {
      name: 'Features',
      insights: [
        trends('active', 'Active people by day', { 'Active people': 214 }),
        trends('calculators', 'Calculators opened', {
          Mortgage: 74,
          Savings: 61,
          'Rent or buy': 38,
          Retirement: 55,
          Payroll: 47,
          Budget: 29,
        }),
        trends('adding', 'How holdings are added', { Search: 66, 'File of a broker': 21, 'By hand': 12 }),
        trends('questions', 'Questions to the assistant by day', { Questions: 31 }),
      ],
    },
    {
      name: 'Loyalty',
      insights: [
        {
          id: 'lifecycle',
          name: 'People by week',
          type: 'lifecycle',
          keys: ['new', 'returning', 'resurrecting', 'dormant'],
          data: range(WEEKS).map((week) => ({
            date: dateOf((WEEKS - 1 - week) * 7),
            new: Math.round(90 * waveAt(week)),
            returning: Math.round(410 * waveAt(week + 3)),
            resurrecting: Math.round(48 * waveAt(week + 5)),
            dormant: -Math.round(105 * waveAt(week + 1)),
          })),
        },
        { id: 'retention', name: 'Who comes back', type: 'retention', data: range(WEEKS).map(cohort) },
      ],
    },
  ]
}
