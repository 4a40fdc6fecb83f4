import { Calculator, ChartPie, type LucideIcon, ShieldCheck } from 'lucide-react'
import type { MainView } from '../../data/windowEvents'
import { sendWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'

export const VIEW_ICONS: Record<MainView, LucideIcon> = {
  portfolio: ChartPie,
  tools: Calculator,
  admin: ShieldCheck,
}

export interface ViewChoice {
  view: MainView
  choose: (view: MainView) => void
}

/** Pressing "Tools" while a calculator is open shows all calculators. */
export const chooser = (view: MainView, setView: (view: MainView) => void) => (next: MainView) => {
  if (next === 'tools' && view === 'tools') sendWindowEvent('tools-reset')
  setView(next)
}

/** Only decides whether the view is offered. The view itself also refuses everybody else. */
export function useIsAdmin() {
  const { profile, hasFeature } = useAuth()
  return profile?.is_admin === true && hasFeature('admin_panel')
}
