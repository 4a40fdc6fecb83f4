import { ArrowRight, Lock } from 'lucide-react'
import type { ComponentProps, CSSProperties } from 'react'
import { ToolIcon } from '../../blocks/toolIcon/ToolIcon'
import { isGuestTool } from '../../data/toolKeys'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Pill } from '../../ui/pill/Pill'
import './hub.css'
import type { HubToolEntry } from './hubToolEntries'
import { TEXTS } from './texts'
import { TOOL_ACCENT } from './toolGroups'

interface ToolTileProps extends ComponentProps<'button'> {
  entry: HubToolEntry
  /** The tile's index within its group. */
  place: number
}

export function ToolTile({ entry, place, ...button }: ToolTileProps) {
  const text = useTexts(TEXTS)
  const { isGuest, isToolDisabled } = useAuth()
  const { key, label, desc } = entry
  const state = isToolDisabled(key) ? 'disabled' : isGuest && !isGuestTool(key) ? 'locked' : 'open'
  const style = { '--accent': TOOL_ACCENT[key], '--place': place } as CSSProperties
  return (
    <button
      {...button}
      type="button"
      className="tool-tile"
      data-tool={key}
      data-state={state}
      draggable
      style={style}
    >
      <span className="tool-tile__icon">
        <ToolIcon tool={key} size={22} />
      </span>
      <span className="tool-tile__text">
        <strong>{label}</strong>
        {state !== 'open' && (
          <Pill tone={state === 'disabled' ? 'danger' : 'info'}>
            {state === 'disabled' ? text.unavailable : text.signInRequired}
          </Pill>
        )}
        <span className="tool-tile__desc">{desc}</span>
      </span>
      <span className="tool-tile__action" data-state={state}>
        {state === 'locked' && <Lock size={13} aria-hidden />}
        <span className="tool-tile__verb">
          {{ open: text.open, disabled: text.unavailable, locked: text.signInRequired }[state]}
        </span>
        {state === 'open' && <ArrowRight size={14} aria-hidden />}
      </span>
    </button>
  )
}
