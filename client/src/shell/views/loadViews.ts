import { useEffect } from 'react'
import { onDemand } from '../../lib/onDemand'

/** The module is fetched once, however often it is asked for. */
export const loadToolsView = () => import('../../tools/hub/ToolsHub')

export const ToolsHub = onDemand(async () => (await loadToolsView()).ToolsHub)
export const Dashboard = onDemand(async () => (await import('../../portfolio/Dashboard')).Dashboard)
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
