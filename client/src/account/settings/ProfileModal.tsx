import { ShieldCheck, SlidersHorizontal, UserRound } from 'lucide-react'
import { useEffect, useEffectEvent, useId, useState } from 'react'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { refreshSettings } from '../../state/sync/settings'
import { Dialog } from '../../ui/dialog/Dialog'
import { useSwipe } from '../../ui/gestures/useSwipe'
import { SlidePanes } from '../../ui/panes/SlidePanes'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { AccountTab } from './account/AccountTab'
import { useNames } from './account/useNames'
import { PreferencesTab } from './preferences/PreferencesTab'
import { useCloudData } from './preferences/useCloudData'
import { SecurityTab } from './security/SecurityTab'
import { useSecurity } from './security/useSecurity'
import './settings.css'
import { TEXTS } from './texts'

const TABS = [
  { name: 'account', Icon: UserRound },
  { name: 'preferences', Icon: SlidersHorizontal },
  { name: 'security', Icon: ShieldCheck },
] as const

const NO_SWIPE = 'input, textarea, select, [contenteditable="true"], [role="textbox"], [data-no-swipe]'

interface ProfileModalProps {
  /** 0 account, 1 preferences, 2 security. Anything else opens the first. */
  initialTab?: number
  onClose: () => void
}

/** The settings of the person who is signed in. When the session ends, they disappear with everything else. */
export function ProfileModal({ initialTab, onClose }: ProfileModalProps) {
  const text = useTexts(TEXTS)
  const { session, hasFeature, refreshProfile } = useAuth()
  const id = useId()
  const [tab, setTab] = useState(() =>
    Math.max(
      0,
      TABS.findIndex((_, index) => index === initialTab),
    ),
  )
  const names = useNames()
  const cloudData = useCloudData()
  const security = useSecurity(tab === 2)

  // The address may have been changed or confirmed through a link that was opened on another device.
  const readProfile = useEffectEvent(() => void refreshProfile())
  useEffect(() => readProfile(), [])

  const token = session?.access_token
  const isSyncAvailable = hasFeature('cloud_sync')
  useEffect(() => {
    if (token && isSyncAvailable) void refreshSettings()
  }, [token, isSyncAvailable])

  const select = (next: number) => {
    if (!TABS[next] || next === tab) return
    // A swipe doesn't move the focus out of a field, which would save it.
    names.save()
    setTab(next)
  }
  const { bind } = useSwipe({
    direction: 'horizontal',
    threshold: 50,
    lockThreshold: 12,
    ignoreSelector: NO_SWIPE,
    onSwipeLeft: () => select(tab + 1),
    onSwipeRight: () => select(tab - 1),
  })

  const tabName = TABS[tab]?.name ?? 'account'
  return (
    <Dialog
      open
      onClose={onClose}
      size="tall"
      label={text.settings}
      title={`${text.settings} · ${text[tabName]}`}
    >
      {(close) => (
        <>
          <TabSelector
            ariaLabel={text.settings}
            idBase={`${id}-tab`}
            controls={`${id}-panel`}
            className="settings__tabs"
            hasEnds
            value={tab}
            onChange={select}
            options={TABS.map(({ name, Icon }, key) => ({
              key,
              title: text[name],
              label: (
                <span className="settings__tab">
                  <Icon size={16} aria-hidden />
                  {text[name]}
                </span>
              ),
            }))}
          />
          <div {...bind} className="settings__content">
            <SlidePanes
              index={tab}
              fill
              paneClassName="settings__pane"
              paneProps={{ role: 'tabpanel', id: `${id}-panel`, 'aria-labelledby': `${id}-tab-${tab}` }}
            >
              {tab === 0 && <AccountTab names={names} onOpenSecurity={() => select(2)} onClose={close} />}
              {tab === 1 && <PreferencesTab cloudData={cloudData} />}
              {tab === 2 && <SecurityTab security={security} onClose={close} />}
            </SlidePanes>
          </div>
        </>
      )}
    </Dialog>
  )
}
