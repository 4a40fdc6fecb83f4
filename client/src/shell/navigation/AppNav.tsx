import { memo, useState } from 'react'
import { BetaNotice } from '../../blocks/beta/BetaNotice'
import type { MainView } from '../../data/windowEvents'
import { upTo } from '../../lib/breakpoints'
import { useMedia } from '../../lib/mediaQuery'
import { isNativeRuntime } from '../../services/hosts/platform'
import { BottomBar } from './BottomBar'
import { chooser } from './mainViews'
import { SettingsHost } from './SettingsHost'
import { Sidebar } from './Sidebar'
import { SiteStrip } from './SiteStrip'
import { useSidebarPrefs } from './sidebarPrefs'

interface AppNavProps {
  view: MainView
  setView: (view: MainView) => void
  /** Whether the start screen still covers it. */
  isCovered?: boolean
}

/** The navigation: at the side of a wide window, at the bottom of a narrow one. */
export const AppNav = memo(function AppNav({ view, setView, isCovered = false }: AppNavProps) {
  const isNarrow = useMedia(upTo('tablet'))
  const sidebar = useSidebarPrefs(isCovered)
  // Kept here, because the label that opens the notice disappears when the sidebar closes.
  const [isBetaShown, setIsBetaShown] = useState(false)
  const choose = chooser(view, setView)
  return (
    <>
      {isNarrow ? (
        <>
          {!isNativeRuntime() && <SiteStrip />}
          <BottomBar view={view} choose={choose} />
        </>
      ) : (
        <Sidebar
          {...sidebar}
          view={view}
          choose={choose}
          isBetaShown={isBetaShown}
          showBeta={() => setIsBetaShown(true)}
        />
      )}
      {isBetaShown && <BetaNotice onClose={() => setIsBetaShown(false)} />}
      <SettingsHost />
    </>
  )
})
