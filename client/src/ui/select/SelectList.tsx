import { type CSSProperties, Fragment, type RefObject, useEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import '../anchored/anchored.css'
import { placeDropdown } from '../anchored/placeDropdown'
import { useFollowAnchor } from '../anchored/useFollowAnchor'
import { flattenOptionGroups, type SelectOptionGroup } from './options'
import './select.css'

interface SelectListProps {
  id: string
  triggerRef: RefObject<HTMLElement | null>
  listRef: RefObject<HTMLDivElement | null>
  groups: readonly SelectOptionGroup[]
  value: string
  activeIndex: number
  closing: boolean
  /** Hides the options in recordings of the screen. */
  mask: 'words' | undefined
  minWidth: number
  onPoint: (index: number) => void
  onChoose: (index: number) => void
}

const MAX_HEIGHT_PX = 260

/** Below the button, or above it if there is too little room below. */
function placeList(trigger: DOMRect, minWidth: number): CSSProperties {
  const { innerWidth, innerHeight } = window
  const roomBelow = innerHeight - trigger.bottom - 8
  const isAbove = roomBelow < 150 && trigger.top > roomBelow
  const width = Math.min(Math.max(trigger.width, minWidth), innerWidth - 8)
  const left = placeDropdown({
    triggerLeft: trigger.left,
    triggerRight: trigger.right,
    panelWidth: width,
    viewportWidth: innerWidth,
    align: 'left',
  })
  const maxHeight = Math.min(MAX_HEIGHT_PX, isAbove ? trigger.top - 8 : roomBelow)
  return {
    left,
    width,
    maxHeight,
    ...(isAbove ? { bottom: innerHeight - trigger.top + 4 } : { top: trigger.bottom + 4 }),
  }
}

export function SelectList(props: SelectListProps) {
  const { id, triggerRef, listRef, groups, value, activeIndex, closing, minWidth, onPoint, onChoose } = props
  const [place, setPlace] = useState<CSSProperties>({ visibility: 'hidden' })

  useFollowAnchor(!closing, () => {
    if (triggerRef.current) setPlace(placeList(triggerRef.current.getBoundingClientRect(), minWidth))
  })
  useEffect(() => {
    listRef.current?.querySelector(`[data-idx="${activeIndex}"]`)?.scrollIntoView({ block: 'nearest' })
  }, [activeIndex, listRef])

  const options = flattenOptionGroups(groups)
  return createPortal(
    <div
      ref={listRef}
      id={`cs-listbox-${id}`}
      role="listbox"
      className={`cs-listbox ${closing ? 'portal-pop-exit' : 'portal-pop-enter'}`}
      style={place}
      data-ph-mask={props.mask}
    >
      {groups.map((group, i) => (
        // Groups have no ids, so their position is the key.
        <Fragment key={i}>
          {group.isSeparator && <div className="cs-separator" role="presentation" />}
          {group.label && !group.isSeparator && (
            <div className="cs-group" role="presentation">
              {group.label}
            </div>
          )}
          {group.options.map((option) => {
            const index = options.indexOf(option)
            return (
              <button
                key={option.value}
                type="button"
                role="option"
                id={`cs-opt-${id}-${index}`}
                className="cs-option"
                tabIndex={-1}
                aria-selected={option.value === value}
                data-idx={index}
                data-active={index === activeIndex}
                disabled={option.disabled}
                onPointerMove={() => onPoint(index)}
                onClick={() => onChoose(index)}
              >
                {option.value === value && <span aria-hidden>✓ </span>}
                {option.label}
              </button>
            )
          })}
        </Fragment>
      ))}
    </div>,
    document.body,
  )
}
