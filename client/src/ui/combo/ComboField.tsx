import {
  type ComponentProps,
  type KeyboardEvent,
  type ReactNode,
  type Ref,
  useEffect,
  useId,
  useRef,
  useState,
} from 'react'
import '../fields/fields.css'
import { nextByKey } from '../listKeys'
import './combo.css'

interface ComboFieldProps extends Omit<ComponentProps<'input'>, 'onChange' | 'value'> {
  label: ReactNode
  value: string
  onChange: (text: string) => void
  inputRef?: Ref<HTMLInputElement>
  /** What can be chosen. An empty list may still show `listNote`. */
  options: readonly { key: string; content: ReactNode }[]
  onChoose: (index: number) => void
  /** A line that can't be chosen. */
  listNote?: ReactNode
  listLabel: string
  /** While false the list stays away, whatever is typed. */
  mayOpen: boolean
  /** A press on an option takes the focus first: the list waits that long. */
  closeDelayMs: number
  help?: ReactNode
}

/** A text field that suggests. What is typed counts; a suggestion only saves typing. */
export function ComboField(props: ComboFieldProps) {
  const {
    label,
    value,
    onChange,
    inputRef,
    options,
    onChoose,
    listNote,
    listLabel,
    mayOpen,
    closeDelayMs,
    help,
    ...input
  } = props
  const id = useId()
  const listId = `${id}-list`
  const [isOpen, setIsOpen] = useState(false)
  const [active, setActive] = useState(-1)
  const closeTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const listRef = useRef<HTMLUListElement>(null)
  const isShown = isOpen && mayOpen && (options.length > 0 || Boolean(listNote))

  // Other choices, or none: nothing is picked any more.
  const listKey = isShown ? options.map(({ key }) => key).join('\n') : null
  const [shownKey, setShownKey] = useState(listKey)
  if (listKey !== shownKey) {
    setShownKey(listKey)
    setActive(-1)
  }
  useEffect(() => {
    listRef.current?.children[active]?.scrollIntoView({ block: 'nearest' })
  }, [active])
  useEffect(() => () => clearTimeout(closeTimer.current), [])

  const choose = (index: number) => {
    onChoose(index)
    setIsOpen(false)
  }
  /** True when the key was one of the list's. */
  const onListKey = (event: KeyboardEvent) => {
    // Left, right, Home and End belong to the text.
    const next = /^Arrow(Down|Up)$/.test(event.key) ? nextByKey(event.key, options, active) : undefined
    if (next !== undefined) setActive(next)
    else if (event.key === 'Escape') setIsOpen(false)
    else if (event.key === 'Enter' && active >= 0) choose(active)
    else return false
    event.preventDefault()
    event.stopPropagation()
    return true
  }

  return (
    <div className="combo-field">
      <span className="combo-field__label">
        <label htmlFor={id}>{label}</label>
        {help}
      </span>
      <input
        {...input}
        ref={inputRef}
        id={id}
        className="tool-input"
        type="text"
        role="combobox"
        aria-expanded={isShown}
        aria-controls={listId}
        aria-autocomplete="list"
        aria-activedescendant={active >= 0 ? `${listId}-${active}` : undefined}
        autoComplete="off"
        value={value}
        onChange={(event) => {
          onChange(event.target.value)
          setIsOpen(true)
        }}
        onFocus={() => {
          clearTimeout(closeTimer.current)
          setIsOpen(true)
        }}
        onBlur={() => {
          closeTimer.current = setTimeout(() => setIsOpen(false), closeDelayMs)
        }}
        onKeyDown={(event) => {
          const isUsed = isShown && options.length > 0 && onListKey(event)
          // The list opens by itself: whoever leaves the field by this key needn't close the list first.
          if (!isUsed || event.key === 'Escape') input.onKeyDown?.(event)
        }}
      />
      {isShown && (
        <div className="combo-field__list">
          <ul id={listId} ref={listRef} role="listbox" aria-label={listLabel}>
            {options.map(({ key, content }, index) => (
              <li
                key={key}
                id={`${listId}-${index}`}
                role="option"
                aria-selected={index === active}
                onPointerMove={() => setActive(index)}
                onMouseDown={(event) => event.preventDefault()}
                onClick={() => choose(index)}
              >
                {content}
              </li>
            ))}
          </ul>
          {listNote && <p className="combo-field__note">{listNote}</p>}
        </div>
      )}
    </div>
  )
}
