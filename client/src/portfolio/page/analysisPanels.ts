import { onDemand } from '../../lib/onDemand'
import { withTexts } from '../../state/language/withTexts'

// The code of each panel is loaded when it is first opened.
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
export const AiAssistant = onDemand(
  async () => (await withTexts(import('../assistant/AiAssistant'), 'ai')).AiAssistant,
)
