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
  /** The suggestions. `listNote` can be shown even without any. */
  options: readonly { key: string; content: ReactNode }[]
  onChoose: (index: number) => void
  /** A line in the list that can't be chosen. */
  listNote?: ReactNode
  listLabel: string
  /** While this is false, the list stays closed, whatever is typed. */
  mayOpen: boolean
  /** A press on an option first takes the focus from the field, so the list must stay open for this long. */
  closeDelayMs: number
  help?: ReactNode
}

/** A text field with suggestions. What is typed counts; a suggestion only saves typing. */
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

  // When the options change, none is selected any more.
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
  /** Returns true if the key was meant for the list. */
  const onListKey = (event: KeyboardEvent) => {
    // Left, right, Home and End move the caret in the text.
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
        onFocus={(event) => {
          clearTimeout(closeTimer.current)
          setIsOpen(true)
          input.onFocus?.(event)
        }}
        onBlur={() => {
          closeTimer.current = setTimeout(() => setIsOpen(false), closeDelayMs)
        }}
        onKeyDown={(event) => {
          const isUsed = isShown && options.length > 0 && onListKey(event)
          // The list opens by itself, so a key that leaves the field must work without closing the list first.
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
