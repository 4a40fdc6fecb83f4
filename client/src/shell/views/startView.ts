import { type AnyToolKey, isToolKey } from '../../data/toolKeys'
import type { MainView } from '../../data/windowEvents'
import type { Profile } from '../../state/auth/authContext'
import { TOOL_PARAMETER, toolOfEntry } from '../../state/backStack/historyEntry'

/** In the order in which they are placed side by side. */
export const APP_VIEWS: readonly MainView[] = ['portfolio', 'tools', 'admin']

export const isMainView = (value: unknown): value is MainView => APP_VIEWS.some((view) => view === value)

/** The calculator that the address asks for, or the one that was open before a reload. */
export function toolAtStart(): AnyToolKey | null {
  const { search } = window.location
  const named = new URLSearchParams(search).get(TOOL_PARAMETER) ?? toolOfEntry(window.history.state)
  return isToolKey(named) ? named : null
}

interface Arrival {
  isLoading: boolean
  isGuest: boolean
  hasProfile: boolean
  profileDefaultView?: Profile['default_view']
  hasOpenTool: boolean
}

/** The first view for a person; null while it can't be decided, or when a calculator is already open. */
export function decideInitialView(arrival: Arrival): MainView | null {
  if (arrival.isLoading || arrival.hasOpenTool) return null
  if (arrival.isGuest) return 'tools'
  if (!arrival.hasProfile) return null
  return arrival.profileDefaultView === 'tools' ? 'tools' : 'portfolio'
}

/**
 * Whether to open a calculator that was chosen before signing in. This happens for a person who has signed in, not for
 * a guest.
 */
export const shouldConsumePendingTool = ({ isLoading, isGuest }: Pick<Arrival, 'isLoading' | 'isGuest'>) =>
  !isLoading && !isGuest
