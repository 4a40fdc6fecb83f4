import type { ToolKey } from '../../data/toolKeys'
import { type OnDemandComponent, onDemand } from '../../lib/onDemand'
import { withTexts } from '../../state/language/withTexts'
import type { ToolScreenProps } from '../kit/toolScreen'

export type OpenToolKey = ToolKey | 'health'

/** The calculators there are: each is loaded when it is first opened. What isn't here has no tile. */
export const TOOL_SCREENS: Partial<Record<OpenToolKey, OnDemandComponent<ToolScreenProps>>> = {
  savings: onDemand(async () => (await import('../savings/SavingsCalculator')).SavingsCalculator),
  goal: onDemand(async () => (await import('../goal/GoalPlanner')).GoalPlanner),
  budget: onDemand(async () => (await withTexts(import('../budget/BudgetPlanner'), 'budget')).BudgetPlanner),
  inflation: onDemand(async () => (await import('../inflation/InflationCalculator')).InflationCalculator),
  payroll: onDemand(
    async () => (await withTexts(import('../payroll/PayrollEstimator'), 'payroll')).PayrollEstimator,
  ),
  registered: onDemand(async () => (await import('../registered/RegisteredAccounts')).RegisteredAccounts),
  car: onDemand(async () => (await withTexts(import('../car/CarCostCalculator'), 'car')).CarCostCalculator),
  debt: onDemand(
    async () => (await withTexts(import('../debt/DebtPayoffPlanner'), 'debt', 'car')).DebtPayoffPlanner,
  ),
  debtinvest: onDemand(
    async () =>
      (await withTexts(import('../debtinvest/DebtVsInvestCalculator'), 'debt')).DebtVsInvestCalculator,
  ),
  mortgage: onDemand(
    async () => (await withTexts(import('../mortgage/MortgageCalculator'), 'mortgage')).MortgageCalculator,
  ),
  capgains: onDemand(async () => (await import('../capgains/CapitalGainsCalculator')).CapitalGainsCalculator),
  rentbuy: onDemand(
    async () => (await withTexts(import('../rentbuy/RentVsBuyCalculator'), 'rentbuy')).RentVsBuyCalculator,
  ),
  fire: onDemand(async () => (await withTexts(import('../fire/FireCalculator'), 'fire')).FireCalculator),
  drawdown: onDemand(async () => (await import('../drawdown/DrawdownPlanner')).DrawdownPlanner),
  networth: onDemand(async () => (await import('../networth/NetWorthCalculator')).NetWorthCalculator),
  health: onDemand(async () => (await import('../health/FinancialHealth')).FinancialHealth),
}

export const hasScreen = (tool: string): tool is OpenToolKey => Object.hasOwn(TOOL_SCREENS, tool)
