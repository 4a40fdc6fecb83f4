import { type KeyboardEvent, useRef } from 'react'
import { nextEnabled, type SelectOption } from './options'

const TYPEAHEAD_MS = 600

interface SelectKeys {
  options: readonly SelectOption[]
  isOpen: boolean
  activeIndex: number
  setActiveIndex: (index: number) => void
  open: () => void
  close: () => void
  choose: (index: number) => void
  /** Selects without opening the list. */
  select: (value: string) => void
}

/** The keys of a select, closed and open. */
export function useSelectKeys(props: SelectKeys) {
  const { options, isOpen, activeIndex, setActiveIndex, open, close, choose, select } = props
  const typed = useRef({ text: '', timer: 0 })

  const typeAhead = (character: string) => {
    clearTimeout(typed.current.timer)
    const text = typed.current.text + character.toLowerCase()
    const timer = window.setTimeout(() => {
      typed.current.text = ''
    }, TYPEAHEAD_MS)
    typed.current = { text, timer }
    const found = options.findIndex(
      ({ disabled, label }) => !disabled && label.toLowerCase().startsWith(text),
    )
    const option = options[found]
    if (!option) return
    setActiveIndex(found)
    if (!isOpen) select(option.value)
  }

  return (event: KeyboardEvent) => {
    const { key } = event
    if (key.length === 1 && key !== ' ' && !event.ctrlKey && !event.metaKey) {
      event.preventDefault()
      typeAhead(key)
      return
    }
    if (!isOpen) {
      if (key !== 'Enter' && key !== ' ' && key !== 'ArrowDown') return
      event.preventDefault()
      open()
      return
    }
    const actions: Record<string, () => void> = {
      Escape: close,
      ArrowDown: () => setActiveIndex(nextEnabled(options, activeIndex, 1)),
      ArrowUp: () => setActiveIndex(nextEnabled(options, activeIndex < 0 ? 0 : activeIndex, -1)),
      Home: () => setActiveIndex(nextEnabled(options, -1, 1)),
      End: () => setActiveIndex(nextEnabled(options, 0, -1)),
      Enter: () => choose(activeIndex),
      ' ': () => choose(activeIndex),
    }
    if (key === 'Tab') close()
    const act = Object.hasOwn(actions, key) ? actions[key] : undefined
    if (!act) return
    event.preventDefault()
    // The dialog around the select has an Escape of its own.
    event.stopPropagation()
    act()
  }
}
