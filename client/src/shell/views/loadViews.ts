import { useEffect } from 'react'
import { onDemand } from '../../lib/onDemand'
import { withTexts } from '../../state/language/withTexts'

/** The module is fetched once, however often it is asked for. */
export const loadToolsView = () => withTexts(import('../../tools/hub/ToolsHub'), 'hub')

export const ToolsHub = onDemand(async () => (await loadToolsView()).ToolsHub)

const loadDashboard = () =>
  withTexts(import('../../portfolio/Dashboard'), 'portfolio', 'glossary', 'securities')
export const Dashboard = onDemand(async () => (await loadDashboard()).Dashboard)

export const AdminPanel = onDemand(async () => (await import('../../admin/AdminPanel')).AdminPanel)

const IDLE_LIMIT_MS = 5000
const WITHOUT_IDLE_MS = 2500

/** So that the first switch to the calculators doesn't wait for the network. */
export function usePrefetchedTools() {
  useEffect(() => {
    const load = () => void loadToolsView().catch(() => {})
    if (typeof requestIdleCallback === 'undefined') {
      const timer = setTimeout(load, WITHOUT_IDLE_MS)
      return () => clearTimeout(timer)
    }
    const idle = requestIdleCallback(load, { timeout: IDLE_LIMIT_MS })
    return () => cancelIdleCallback(idle)
  }, [])
}
