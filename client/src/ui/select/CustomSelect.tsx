import {
  type AriaAttributes,
  type CSSProperties,
  type MouseEvent,
  type ReactNode,
  useId,
  useMemo,
  useRef,
  useState,
} from 'react'
import { usePortalBackHandler } from '../../state/backStack/backStack'
import { useOutsidePress } from '../anchored/useOutsidePress'
import '../fields/fields.css'
import { nextEnabled } from '../listKeys'
import { swallowDoubleClick } from '../overlay/swallowDoubleClick'
import { useExit } from '../overlay/useExit'
import { flattenOptionGroups, parseOptionChildren } from './options'
import { SelectList } from './SelectList'
import './select.css'
import { useSelectKeys } from './useSelectKeys'

export const SELECT_CLOSE_MS = 120

type TriggerProps = AriaAttributes & { role: 'combobox' }

interface CustomSelectProps {
  value: string
  onChange: (value: string) => void
  /** `<option>` and `<optgroup>` elements. */
  children: ReactNode
  className?: string
  style?: CSSProperties
  triggerStyle?: CSSProperties
  /** Draws another button. Spread `triggerProps` onto it. */
  renderTrigger?: (trigger: {
    selectedLabel: string
    isOpen: boolean
    toggle: (event: MouseEvent<HTMLElement>) => void
    triggerProps: TriggerProps
  }) => ReactNode
  dropdownMinWidth?: number
  triggerMinWidth?: number
  id?: string
  name?: string
  ariaLabel?: string
  ariaInvalid?: boolean
  errorId?: string
  required?: boolean
  onBlur?: () => void
  disabled?: boolean
  compact?: boolean
  /** The options are names that the person gave: recordings hide them. */
  isPrivate?: boolean
}

/** A select that looks the same in every browser, and opens where there is room. */
export function CustomSelect(props: CustomSelectProps) {
  const { value, onChange, children, className = 'tool-input', disabled = false, triggerMinWidth } = props
  const mask = props.isPrivate ? 'words' : undefined
  const id = useId()
  const wrapperRef = useRef<HTMLDivElement>(null)
  const listRef = useRef<HTMLDivElement>(null)
  const [isShown, setIsShown] = useState(false)
  const [activeIndex, setActiveIndex] = useState(-1)
  const { leaving: closing, leave } = useExit(SELECT_CLOSE_MS)
  const groups = useMemo(() => parseOptionChildren(children), [children])
  const options = flattenOptionGroups(groups)
  const selectedIndex = options.findIndex((option) => option.value === value)
  const selectedLabel = options[selectedIndex]?.label ?? ''

  const show = (active: number) => {
    setActiveIndex(active)
    setIsShown(true)
    // The second click of a double click would close it again.
    swallowDoubleClick()
  }
  const close = () => {
    if (isShown) leave(() => setIsShown(false))
  }
  const toggle = (event: MouseEvent<HTMLElement>) => {
    if (disabled || closing) return
    // Safari gives a clicked button no focus, and the list's keys are heard only where the focus is.
    event.currentTarget.focus()
    if (isShown) close()
    else show(selectedIndex)
  }
  const choose = (index: number) => {
    const option = options[index]
    if (!option || option.disabled || closing) return
    onChange(option.value)
    close()
    wrapperRef.current?.querySelector<HTMLElement>('[role="combobox"]')?.focus()
  }
  const onKeyDown = useSelectKeys({
    options,
    isOpen: isShown,
    activeIndex,
    setActiveIndex,
    open: () =>
      show(
        selectedIndex >= 0 && !options[selectedIndex]?.disabled
          ? selectedIndex
          : Math.max(0, nextEnabled(options, -1, 1)),
      ),
    close,
    choose,
    select: onChange,
  })

  usePortalBackHandler(isShown, close)
  useOutsidePress(isShown && !closing, [wrapperRef, listRef], close)

  const triggerProps: TriggerProps = {
    role: 'combobox',
    'aria-haspopup': 'listbox',
    'aria-expanded': isShown,
    'aria-controls': isShown ? `cs-listbox-${id}` : undefined,
    'aria-activedescendant': isShown && activeIndex >= 0 ? `cs-opt-${id}-${activeIndex}` : undefined,
    'aria-disabled': disabled || undefined,
  }
  return (
    <div
      ref={wrapperRef}
      className="cs-wrapper"
      style={{
        ...(triggerMinWidth && { display: 'inline-block', minWidth: triggerMinWidth }),
        ...props.style,
      }}
      onKeyDown={disabled ? undefined : onKeyDown}
    >
      {props.renderTrigger?.({ selectedLabel, isOpen: isShown, toggle, triggerProps }) ?? (
        <button
          {...triggerProps}
          type="button"
          id={props.id}
          name={props.name}
          className={`${className} cs-trigger${props.compact ? ' cs-compact' : ''}`}
          style={props.triggerStyle}
          aria-label={props.ariaLabel}
          aria-invalid={props.ariaInvalid}
          aria-describedby={props.errorId}
          aria-required={props.required}
          disabled={disabled}
          onClick={toggle}
          onBlur={props.onBlur}
        >
          <span className="cs-label" data-ph-mask={mask}>
            {selectedLabel}
          </span>
          <span className="cs-arrow" data-open={isShown} aria-hidden>
            ▼
          </span>
        </button>
      )}
      {isShown && (
        <SelectList
          id={id}
          triggerRef={wrapperRef}
          listRef={listRef}
          groups={groups}
          value={value}
          activeIndex={activeIndex}
          closing={closing}
          mask={mask}
          minWidth={props.dropdownMinWidth ?? 0}
          onPoint={setActiveIndex}
          onChoose={choose}
        />
      )}
    </div>
  )
}
