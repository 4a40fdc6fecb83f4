import { runDrawdownMonteCarlo } from '../../../engines/retirement/drawdown/monteCarlo'
import type { DrawdownInputs } from '../../../engines/retirement/drawdown/types'

export interface MarketQuestion {
  inputs: DrawdownInputs
  volatilityPct: number
}

export const simulateMarkets = ({ inputs, volatilityPct }: MarketQuestion) =>
  runDrawdownMonteCarlo(inputs, volatilityPct)
