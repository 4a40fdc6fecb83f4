import { useMemo } from 'react'
import {
  computeHealthScore,
  type HealthScoreInputs,
  type HealthScoreResult,
  portfolioRetirementProgress,
} from '../../engines/health/score'
import { useFeeAnalysis } from '../../state/portfolio/fees/useFeeAnalysis'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'

export interface HealthSnapshot extends HealthScoreResult {
  /** What the score was worked out from. */
  inputs: HealthScoreInputs
  /** What the portfolio is worth. */
  totalValueCAD: number
}

const numberOf = (text: string) => (text === '' ? null : Number(text))

/** Works out the score from the person's own figures: those of their profile and those of their portfolio. */
export function useHealthInputs(): HealthSnapshot {
  const profile = useSharedProfile()
  const { fundRows, summary, topHoldingWeightPct } = useFeeAnalysis()
  const { annualIncome, monthlyExpenses, emergencyCash, nonMortgageDebt } = profile
  const { totalValue, isAverageKnown, blendedMerPct } = summary
  const weightedMER = isAverageKnown ? blendedMerPct : null
  const holdingsCount = fundRows.length
  return useMemo(() => {
    const expenses = numberOf(monthlyExpenses)
    const inputs = {
      annualIncome: numberOf(annualIncome),
      monthlyExpenses: expenses,
      emergencyCash: numberOf(emergencyCash),
      nonMortgageDebt: numberOf(nonMortgageDebt),
      weightedMER,
      holdingsCount,
      topHoldingWeight: topHoldingWeightPct,
      retirementProgressPct: portfolioRetirementProgress(totalValue, expenses),
    }
    return { ...computeHealthScore(inputs), inputs, totalValueCAD: totalValue }
  }, [
    annualIncome,
    monthlyExpenses,
    emergencyCash,
    nonMortgageDebt,
    weightedMER,
    holdingsCount,
    topHoldingWeightPct,
    totalValue,
  ])
}
