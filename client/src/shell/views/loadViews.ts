import { useEffect } from 'react'
import { resolveToolKey } from '../../data/toolKeys'
import { onDemand } from '../../lib/onDemand'
import { whenIdle } from '../../lib/whenIdle'
import { withTexts } from '../../state/language/withTexts'
import { toolAtStart } from './startView'

/** Also loads the calculator that opens first, so that both appear together. */
async function loadTools() {
  const tool = toolAtStart()
  const [hub, { TOOL_SCREENS, hasScreen }] = await Promise.all([
    withTexts(import('../../tools/hub/ToolsHub'), 'hub', 'patchNotes'),
    import('../../tools/hub/screens'),
  ])
  const key = tool && resolveToolKey(tool).tool
  if (key && hasScreen(key)) await TOOL_SCREENS[key]?.preload().catch(() => {})
  return hub.ToolsHub
}
export const ToolsHub = onDemand(loadTools)

const loadDashboard = () =>
  withTexts(import('../../portfolio/Dashboard'), 'portfolio', 'glossary', 'securities')
export const Dashboard = onDemand(async () => (await loadDashboard()).Dashboard)

export const AdminPanel = onDemand(async () => (await import('../../admin/AdminPanel')).AdminPanel)

const loadOnboarding = () => withTexts(import('../../account/onboarding/OnboardingModal'), 'onboarding')
export const OnboardingModal = onDemand(async () => (await loadOnboarding()).OnboardingModal)

const IDLE_LIMIT_MS = 5000

/** Loads the calculators in advance, so that the first change to them is immediate. */
export function usePrefetchedTools() {
  useEffect(() => whenIdle(() => void ToolsHub.preload().catch(() => {}), IDLE_LIMIT_MS), [])
}
