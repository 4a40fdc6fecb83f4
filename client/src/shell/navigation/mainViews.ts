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

/** Whoever is in a calculator and presses "Tools" wants to see all of them. */
export const chooser = (view: MainView, setView: (view: MainView) => void) => (next: MainView) => {
  if (next === 'tools' && view === 'tools') sendWindowEvent('tools-reset')
  setView(next)
}

/** The view itself sends everybody else away. */
export function useIsAdmin() {
  const { profile, hasFeature } = useAuth()
  return profile?.is_admin === true && hasFeature('admin_panel')
}
