import { type DragEvent, useRef, useState } from 'react'
import { ToolIcon } from '../../blocks/toolIcon/ToolIcon'
import type { ToolKey } from '../../data/toolKeys'
import { useLanguage } from '../../state/language/LanguageProvider'
import { MoveMenu } from '../../ui/reorder/MoveMenu'
import './hub.css'
import { hubToolEntries } from './hubToolEntries'
import { type HubView, loadToolOrder, saveToolOrder, withMovedTool } from './tileOrder'
import { groupIconFor } from './toolGroups'
import { ToolTile } from './ToolTile'
import { useToolGroups } from './useToolGroups'

/** How many groups most windows show below the profile. */
const FIRST_GROUPS = 2

interface ToolGridProps {
  view: HubView
  /** Set while the view changes. */
  phase: 'leaving' | 'entering' | undefined
  hasAllGroups: boolean
  onOpen: (tool: ToolKey) => void
}

/** The calculators in their groups. Inside a group each can be dragged to where the person wants it. */
export function ToolGrid({ view, phase, hasAllGroups, onOpen }: ToolGridProps) {
  const { language, t } = useLanguage()
  const groups = useToolGroups()
  const [order, setOrder] = useState(loadToolOrder)
  const dragged = useRef<ToolKey | null>(null)
  const [faded, setFaded] = useState<ToolKey | null>(null)
  const [dragOver, setDragOver] = useState<ToolKey | null>(null)
  const entries = new Map(hubToolEntries({ language, t }).map((entry) => [entry.key, entry]))

  const move = (moved: ToolKey, target: ToolKey | undefined) => {
    if (!target) return
    const next = withMovedTool(order, moved, target)
    setOrder(next)
    saveToolOrder(next)
  }
  const endDrag = () => {
    dragged.current = null
    setFaded(null)
    setDragOver(null)
  }
  const dragProps = (key: ToolKey, groupKeys: readonly string[]) => {
    const isAllowed = () => dragged.current !== null && groupKeys.includes(dragged.current)
    return {
      onDragStart(event: DragEvent) {
        dragged.current = key
        setFaded(key)
        event.dataTransfer.effectAllowed = 'move'
      },
      onDragOver(event: DragEvent) {
        event.preventDefault()
        event.dataTransfer.dropEffect = isAllowed() ? 'move' : 'none'
        setDragOver(isAllowed() && dragged.current !== key ? key : null)
      },
      onDrop(event: DragEvent) {
        event.preventDefault()
        if (dragged.current && dragged.current !== key && isAllowed()) move(dragged.current, key)
        endDrag()
      },
      onDragEnd: endDrag,
    }
  }
  return (
    <div className="tool-groups" data-view={view} data-phase={phase}>
      {(hasAllGroups ? groups : groups.slice(0, FIRST_GROUPS)).map((group) => {
        const keys = order.filter((key) => group.keys.includes(key) && entries.has(key))
        const icon = groupIconFor(keys)
        if (keys.length === 0) return null
        return (
          <section key={group.labelEn}>
            <h2>
              {icon && <ToolIcon tool={icon} size={14} />}
              {language === 'fr' ? group.labelFr : group.labelEn}
            </h2>
            <div className="tool-grid">
              {keys.map((key, place) => {
                const entry = entries.get(key)
                return (
                  entry && (
                    <div key={key} className="tool-place">
                      <ToolTile
                        entry={entry}
                        place={place}
                        data-over={dragOver === key}
                        data-dragged={faded === key}
                        onClick={() => onOpen(key)}
                        {...dragProps(key, group.keys)}
                      />
                      <MoveMenu
                        isQuiet
                        name={entry.label}
                        place={place}
                        count={keys.length}
                        axis="x"
                        onMove={(to) => move(key, keys[to])}
                      />
                    </div>
                  )
                )
              })}
            </div>
          </section>
        )
      })}
    </div>
  )
}
