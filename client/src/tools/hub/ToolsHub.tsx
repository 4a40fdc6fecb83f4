import { useEffect, useEffectEvent } from 'react'
import type { AnyToolKey } from '../../data/toolKeys'
import { usePageTitle } from '../../blocks/headTags/usePageTitle'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { SlidePanes } from '../../ui/panes/SlidePanes'
import './hub.css'
import { HubPane } from './HubPane'
import { OpenToolView } from './OpenToolView'
import { useOpenTool } from './useOpenTool'

const PAGE_TITLE = {
  en: 'Personal finance calculators',
  fr: 'Calculateurs de finances personnelles',
}

interface ToolsHubProps {
  /** A calculator that somebody asked for from elsewhere. */
  requestedTool: AnyToolKey | null
  onRequestTaken: () => void
  onOpenToolChange: (isOpen: boolean) => void
}

/** The calculators: all of them in their groups, or the one that is open. */
export function ToolsHub(props: ToolsHubProps) {
  const hub = useOpenTool(props)
  usePageTitle(PAGE_TITLE)
  const { checkCloudHash } = useSharedProfile()
  const check = useEffectEvent(() => void checkCloudHash())
  useEffect(() => check(), [])
  const { openTool } = hub
  return (
    <SlidePanes index={openTool ? 1 : 0}>
      {openTool ? <OpenToolView key={openTool} hub={hub} tool={openTool} /> : <HubPane hub={hub} />}
    </SlidePanes>
  )
}
