import { type CSSProperties, type KeyboardEvent, type ReactNode, useRef } from 'react'
import { nextByKey } from '../listKeys'
import './tabs.css'
import { useTabIndicator } from './useTabIndicator'
import { useTabStripScroll } from './useTabStripScroll'

export interface TabOption<K extends string | number> {
  key: K
  label: ReactNode
  disabled?: boolean
  title?: string
}

interface TabSelectorProps<K extends string | number> {
  options: readonly TabOption<K>[]
  value: K
  onChange: (key: K) => void
  tone?: 'neutral' | 'blue' | 'green'
  size?: 'sm' | 'md'
  ariaLabel: string
  /** The id of the panel that the tabs change. */
  controls?: string
  idBase?: string
  style?: CSSProperties
  buttonStyle?: CSSProperties
  className?: string
  semantics?: 'tab' | 'radio'
  /** With two options: whether a press on the active one chooses the other. */
  flipOnActiveClick?: boolean
  /** Whether the arrow keys stop at both ends, instead of continuing at the other end. */
  hasEnds?: boolean
}

/** A row of options with a marker that slides to the active one. It scrolls sideways if it is too long. */
export function TabSelector<K extends string | number>(props: TabSelectorProps<K>) {
  const {
    options,
    value,
    onChange,
    tone = 'neutral',
    size = 'md',
    semantics = 'tab',
    style,
    className = '',
  } = props
  const isRadio = semantics === 'radio'
  const activeIndex = Math.max(
    0,
    options.findIndex(({ key }) => key === value),
  )
  const activeKey = options[activeIndex]?.key
  const tabs = useRef(new Map<string | number, HTMLElement>())
  const { stripRef } = useTabStripScroll(activeKey ?? '', (key) => tabs.current.get(key))
  const layoutKey = [tone, size, ...options.map(({ key }) => key)].join('|')
  const indicator = useTabIndicator(stripRef, tabs, activeKey, layoutKey)

  const press = (index: number, isSecondClick: boolean) => {
    const other = options[1 - index]
    const mayFlip = props.flipOnActiveClick !== false && options.length === 2 && !isSecondClick
    const flips = mayFlip && index === activeIndex
    const chosen = flips && other && !other.disabled ? other : options[index]
    if (chosen) onChange(chosen.key)
  }

  const onKeyDown = (event: KeyboardEvent, index: number) => {
    const target = nextByKey(event.key, options, index)
    if (target === undefined) return
    const isForward = event.key === 'ArrowRight' || event.key === 'ArrowDown'
    if (props.hasEnds && event.key.startsWith('Arrow') && target > index !== isForward) return
    event.preventDefault()
    const next = options[target]
    if (!next) return
    tabs.current.get(next.key)?.focus()
    onChange(next.key)
  }

  const wraps = style?.flexWrap === 'wrap' || style?.flexWrap === 'wrap-reverse'
  const classes = ['tab-strip', !wraps && 'tab-strip-scroll', indicator && 'tab-strip-slide', className]
  const accentStyle = tone === 'neutral' ? undefined : { padding: size === 'sm' ? '3px 9px' : '6px 12px' }
  return (
    <div
      ref={stripRef}
      role={isRadio ? 'radiogroup' : 'tablist'}
      aria-label={props.ariaLabel}
      className={classes.filter(Boolean).join(' ')}
      style={style}
    >
      {indicator && (
        <span
          className="tab-slide-ind"
          aria-hidden
          data-tone={tone}
          data-jump={indicator.jump || undefined}
          style={{
            left: indicator.left,
            top: indicator.top,
            width: indicator.width,
            height: indicator.height,
            borderRadius: indicator.radius,
          }}
        />
      )}
      {options.map(({ key, label, disabled, title }, index) => {
        const isActive = index === activeIndex
        return (
          <button
            key={key}
            ref={(element) => {
              if (element) tabs.current.set(key, element)
              return () => void tabs.current.delete(key)
            }}
            type="button"
            role={isRadio ? 'radio' : 'tab'}
            id={props.idBase && `${props.idBase}-${key}`}
            {...(isRadio
              ? { 'aria-checked': isActive }
              : { 'aria-selected': isActive, 'aria-controls': props.controls })}
            className={tone === 'neutral' ? 'tab-pill-btn' : 'tab-pill-accent'}
            data-active={isActive ? (tone === 'green' ? 'green' : 'true') : undefined}
            tabIndex={isActive ? 0 : -1}
            disabled={disabled}
            title={title}
            style={{ ...accentStyle, ...props.buttonStyle }}
            // A double click means the option that was pressed, not the other one.
            onClick={(event) => press(index, event.detail > 1)}
            onKeyDown={(event) => onKeyDown(event, index)}
          >
            {label}
          </button>
        )
      })}
    </div>
  )
}
