import { onDemand } from '../../lib/onDemand'

// Each comes with its code when it is first opened.
export const AllocationPanel = onDemand(
  async () => (await import('../allocation/AllocationPanel')).AllocationPanel,
)
export const ProjectionsPanel = onDemand(
  async () => (await import('../projections/ProjectionsPanel')).ProjectionsPanel,
)
export const DividendCalendarPanel = onDemand(
  async () => (await import('../dividends/DividendCalendarPanel')).DividendCalendarPanel,
)
export const FeeAnalysisPanel = onDemand(
  async () => (await import('../fees/FeeAnalysisPanel')).FeeAnalysisPanel,
)
export const AiAssistant = onDemand(async () => (await import('../assistant/AiAssistant')).AiAssistant)
