import type { CrossCheckWire } from '../../../client/src/data/wire/admin/dataSources'
import { approvedOf, type Snapshots } from './snapshots'

interface Pair {
  id: string
  label: string
  labelFr: string
  a: [source: string, field: string]
  b: [source: string, field: string]
  rationale: string
  rationaleFr: string
}

/** By law these two have the same value, though different offices publish them. */
const PAIRS: readonly Pair[] = [
  {
    id: 'pensionable-earnings',
    label: 'Maximum pensionable earnings: CPP and QPP',
    labelFr: 'Maximum des gains admissibles\u00a0: RPC et RRQ',
    a: ['cpp', 'CPP_MAX_PENSIONABLE_EARNINGS'],
    b: ['qpp', 'QPP_MAX_PENSIONABLE_EARNINGS'],
    rationale: 'Both plans use one ceiling, which each agency publishes by itself.',
    rationaleFr: 'Les deux régimes ont le même plafond, que chaque organisme publie de son côté.',
  },
  {
    id: 'basic-exemption',
    label: 'Basic exemption: CPP and QPP',
    labelFr: 'Exemption de base\u00a0: RPC et RRQ',
    a: ['cpp', 'CPP_BASIC_EXEMPTION'],
    b: ['qpp', 'QPP_BASIC_EXEMPTION'],
    rationale: 'The first part of a salary is free of contributions in both plans.',
    rationaleFr: 'La première partie du salaire est exempte de cotisations dans les deux régimes.',
  },
]

interface Rule {
  id: string
  label: string
  labelFr: string
  source: string
  field: string
  rationale: string
  rationaleFr: string
  /** Tells whether the figures meet the rule, and what they are; null if one is missing. */
  test: (valueOf: ValueOf) => { isMet: boolean; detail: string } | null
}

type ValueOf = (source: string, field: string) => number | null

const OAS_INCREASE = 1.1
const TFSA_STEP = 500

const RULES: readonly Rule[] = [
  {
    id: 'oas-increase',
    label: 'Old Age Security rises by 10% at 75',
    labelFr: 'La Sécurité de la vieillesse augmente de 10\u00a0% à 75 ans',
    source: 'oas',
    field: 'OAS_MONTHLY_75_PLUS',
    rationale: 'The law sets the higher pension as 110% of the other one.',
    rationaleFr: 'La loi fixe la pension majorée à 110\u00a0% de l’autre.',
    test(valueOf) {
      const [younger, older] = [valueOf('oas', 'OAS_MONTHLY_65_TO_74'), valueOf('oas', 'OAS_MONTHLY_75_PLUS')]
      if (younger === null || older === null) return null
      const expected = Math.round(younger * OAS_INCREASE * 100) / 100
      // Each is rounded by itself.
      const isMet = Math.abs(older - expected) < 0.02
      return { isMet, detail: `${younger} × ${OAS_INCREASE} ${isMet ? '≈' : '≠'} ${older}` }
    },
  },
  {
    id: 'tfsa-step',
    label: 'TFSA limit in steps of $500',
    labelFr: 'Plafond du CELI par tranches de 500\u00a0$',
    source: 'tfsa',
    field: 'TFSA_ANNUAL_LIMITS',
    rationale: 'The indexed limit is rounded to the nearest $500.',
    rationaleFr: 'Le plafond indexé est arrondi au multiple de 500\u00a0$ le plus proche.',
    test(valueOf) {
      const limit = valueOf('tfsa', 'TFSA_ANNUAL_LIMITS')
      if (limit === null) return null
      const steps = limit / TFSA_STEP
      return { isMet: Number.isInteger(steps), detail: `${limit} = ${steps} × ${TFSA_STEP}` }
    },
  },
]

const statusOf = (isOk: boolean | null) => (isOk === null ? 'insufficient_data' : isOk ? 'ok' : 'diverged')

/** Checks whether the approved figures fit together. */
export function crossChecks(snapshots: Snapshots): CrossCheckWire[] {
  const valueOf: ValueOf = (source, field) => {
    const figures = approvedOf(snapshots.find(source).record)?.figures
    const value = figures && 'scalars' in figures ? figures.scalars[field] : undefined
    // For a figure that is kept by year, the latest year counts.
    return (typeof value === 'object' ? Object.values(value).at(-1) : value) ?? null
  }
  const compared = PAIRS.map(({ a, b, ...pair }): CrossCheckWire => {
    const [left, right] = [valueOf(...a), valueOf(...b)]
    const delta = left === null || right === null ? null : Number((left - right).toFixed(10))
    return {
      ...pair,
      type: 'equality',
      status: statusOf(delta === null ? null : delta === 0),
      a: { source: a[0], field: a[1], value: left },
      b: { source: b[0], field: b[1], value: right },
      delta,
    }
  })
  const tested = RULES.map(({ test, ...rule }): CrossCheckWire => {
    const result = test(valueOf)
    return {
      ...rule,
      type: 'plausibility',
      status: statusOf(result ? result.isMet : null),
      detail: result?.detail ?? null,
    }
  })
  return [...compared, ...tested]
}
