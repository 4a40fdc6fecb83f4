import { LayoutGrid, List } from 'lucide-react'
import { useEffect, useEffectEvent, useState } from 'react'
import { Greeting } from '../../blocks/greeting/Greeting'
import { track } from '../../services/analytics/track'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { Button } from '../../ui/button/Button'
import { PullIndicator } from '../../ui/gestures/PullIndicator'
import { usePullToRefresh } from '../../ui/gestures/usePullToRefresh'
import { GuestModeBanner } from '../kit/notices/GuestModeBanner'
import './hub.css'
import { ProfileStrip } from './ProfileStrip'
import { PatchNotesButton } from './releaseNotes/PatchNotesButton'
import { TEXTS } from './texts'
import { loadHubView, saveHubView } from './tileOrder'
import { ToolGrid } from './ToolGrid'
import type { Hub } from './useOpenTool'

const LEAVING_MS = 150
const ENTERING_MS = 300

function useHubView() {
  const [view, setView] = useState(loadHubView)
  const [phase, setPhase] = useState<'leaving' | 'entering'>()
  const flip = useEffectEvent(() => {
    const next = view === 'space' ? 'compact' : 'space'
    setView(next)
    saveHubView(next)
    track('view_mode_toggled', { mode: next })
    setPhase('entering')
  })
  useEffect(() => {
    if (!phase) return
    const timer =
      phase === 'leaving'
        ? setTimeout(() => flip(), LEAVING_MS)
        : setTimeout(() => setPhase(undefined), ENTERING_MS)
    return () => clearTimeout(timer)
  }, [phase])
  // A second press, while the tiles are still disappearing, cancels the first one.
  return { view, phase, toggle: () => setPhase(phase === 'leaving' ? undefined : 'leaving') }
}

interface HubPaneProps {
  hub: Hub
  /** False at first: then only the groups that most windows show without scrolling are drawn. */
  hasAllGroups: boolean
}

/** The page that lists the calculators. */
export function HubPane({ hub, hasAllGroups }: HubPaneProps) {
  const { t, language } = useLanguage()
  const text = TEXTS[language]
  const { isGuest } = useAuth()
  const { checkCloudHash } = useSharedProfile()
  const { refreshAll, isRefreshing } = usePortfolio()
  const { view, phase, toggle } = useHubView()
  const pull = usePullToRefresh({
    onRefresh: () => Promise.all([checkCloudHash(), refreshAll()]),
    disabled: isRefreshing || hub.openTool !== null,
  })
  const [label, spoken] =
    view === 'space' ? [text.toCompact, text.toCompactName] : [text.toSpace, text.toSpaceName]
  const ViewIcon = view === 'space' ? List : LayoutGrid
  return (
    <div className="hub" {...pull.handlers}>
      <PullIndicator {...pull} />
      <header className="hub__header">
        <Greeting />
        <h1>{t('nav.tools')}</h1>
        <Button iconOnly className="hub__view" title={label} aria-label={spoken} onClick={toggle}>
          <ViewIcon size={18} aria-hidden />
        </Button>
        <p className="hub__subtitle">{text.subtitle}</p>
      </header>
      <ProfileStrip hub={hub} />
      {isGuest && <GuestModeBanner />}
      <ToolGrid
        view={view}
        phase={phase}
        hasAllGroups={hasAllGroups}
        onOpen={(tool) => hub.openToolFrom(tool, 'tile')}
      />
      {hasAllGroups && <PatchNotesButton />}
    </div>
  )
}
