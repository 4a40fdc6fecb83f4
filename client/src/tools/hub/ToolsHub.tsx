import { useEffect, useEffectEvent } from 'react'
import { useHeadTags } from '../../blocks/headTags/useHeadTags'
import type { AnyToolKey } from '../../data/toolKeys'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { SlidePanes } from '../../ui/panes/SlidePanes'
import './hub.css'
import { HubPane } from './HubPane'
import { OpenToolView } from './OpenToolView'
import { useOpenTool } from './useOpenTool'

const HEAD_TEXTS = bilingual({
  title: {
    en: 'Talvo — Personal finance calculators',
    fr: 'Talvo — Calculateurs de finances personnelles',
  },
  description: {
    en: 'Try a Talvo calculator without an account.',
    fr: 'Essaie un calculateur Talvo sans compte.',
  },
})

interface ToolsHubProps {
  /** A calculator that somebody asked for from elsewhere. */
  requestedTool: AnyToolKey | null
  onRequestTaken: () => void
  onOpenToolChange: (isOpen: boolean) => void
}

/** The calculators: all of them in their groups, or the one that is open. */
export function ToolsHub(props: ToolsHubProps) {
  const hub = useOpenTool(props)
  const { isGuest } = useAuth()
  useHeadTags({ ...useTexts(HEAD_TEXTS), isIndexed: false }, isGuest)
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
