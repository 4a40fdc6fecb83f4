import { Globe, Monitor, Smartphone } from 'lucide-react'
import { useRef } from 'react'
import type { ActiveSessionWire } from '../../../data/wire/account'
import { formatDate } from '../../../lib/format'
import { DESKTOP_AGENT_MARKER } from '../../../services/hosts/desktopBridge'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { Button } from '../../../ui/button/Button'
import { useFocusReturn } from '../../../ui/overlay/useFocusReturn'
import { Pill } from '../../../ui/pill/Pill'
import '../parts/section.css'
import { SettingsSection } from '../parts/SettingsSection'
import './sessions.css'
import { TEXTS } from './texts'
import type { ActiveSessions as ActiveSessionsState } from './useActiveSessions'

function DeviceIcon({ device }: { device: string }) {
  if (new RegExp(`desktop|${DESKTOP_AGENT_MARKER}`, 'i').test(device))
    return <Monitor size={20} aria-hidden />
  const isPhone = /android|ios/i.test(device)
  return isPhone ? <Smartphone size={20} aria-hidden /> : <Globe size={20} aria-hidden />
}

interface SessionRowProps {
  session: ActiveSessionWire
  isEnding: boolean
  onEnd: () => void
}

function SessionRow({ session, isEnding, onEnd }: SessionRowProps) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { device, ip, lastActiveAt, isCurrent } = session
  return (
    <li className="session-row" data-current={isCurrent}>
      <DeviceIcon device={device} />
      <div className="session-row__about">
        <div>
          <span className="session-row__device">{device || '—'}</span>
          {isCurrent && <Pill tone="info">{text.current}</Pill>}
        </div>
        <div className="settings-note">
          <code>{ip || '—'}</code> ·{' '}
          <span className="session-row__date">
            {text.active}
            {formatDate(lastActiveAt, language)}
          </span>
        </div>
      </div>
      {!isCurrent && (
        <Button
          variant="link"
          className="settings-danger"
          aria-label={[text.revoke, device || ip].filter(Boolean).join(' – ')}
          loading={isEnding}
          onClick={onEnd}
        >
          {text.revoke}
        </Button>
      )}
    </li>
  )
}

export function ActiveSessions({ state }: { state: ActiveSessionsState }) {
  const text = useTexts(TEXTS)
  const { sessions, others, isLoading, hasFailed, ending } = state
  const body = useRef<HTMLDivElement>(null)
  // The button that was pressed may have disappeared by then.
  useFocusReturn(isLoading || ending !== null, body)
  const count = sessions.length > 0 && <span className="settings-note">{text.devices(sessions.length)}</span>
  return (
    <SettingsSection title={text.sessions} end={count}>
      <div ref={body} tabIndex={-1} className="session-body">
        {hasFailed ? (
          <p role="status">
            {text.sessionsFailed}{' '}
            <Button variant="link" onClick={state.reload}>
              {text.retry}
            </Button>
          </p>
        ) : sessions.length === 0 ? (
          <p className="settings-note">{isLoading ? text.loadingSessions : text.noSessions}</p>
        ) : (
          <ul className="session-list">
            {sessions.map((session) => (
              <SessionRow
                key={session.id}
                session={session}
                isEnding={ending === session.id}
                onEnd={() => void state.end(session.id)}
              />
            ))}
          </ul>
        )}
      </div>
      {!isLoading && !hasFailed && others.length > 0 && (
        <div>
          <Button
            variant="link"
            className="settings-danger"
            loading={ending === 'others'}
            onClick={() => void state.endOthers()}
          >
            {text.revokeOthers}
          </Button>
        </div>
      )}
    </SettingsSection>
  )
}
