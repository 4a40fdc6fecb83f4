export interface TaxBracket {
  /** Dollars. */
  min: number
  /** Dollars; infinity for the last one. */
  max: number
  /** A fraction: 0.205 is 20.5 %. */
  rate: number
}

type Step = readonly [ratePercent: number, upTo: number]

/**
 * A schedule from one threshold for each bracket: "5 % to 1,000, 7 % above" is `brackets([5, 1000], [7, Infinity])`.
 * The end of one bracket and the start of the next are the same figure, so there can be no gap.
 */
export const brackets = (...steps: Step[]): readonly TaxBracket[] =>
  steps.map(([ratePercent, max], i) => ({ min: steps[i - 1]?.[1] ?? 0, max, rate: percent(ratePercent) }))

/** Dividing by 100 gives the closest fraction (0.0505), which multiplying by 0.01 doesn't. */
export const percent = (value: number) => value / 100
