import {
  type ChangeEvent,
  type CompositionEvent,
  type RefObject,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import type { TextRange } from '../../lib/numberEntry/numberEdit'
import type { EditedText } from './numberFormats'
import { useTypingHistory } from './useTypingHistory'

const selectionOf = (input: HTMLInputElement): TextRange => ({
  start: input.selectionStart ?? input.value.length,
  end: input.selectionEnd ?? input.value.length,
})

/**
 * The text of a field whose value is kept in another form. An edit that is refused leaves the field as it was; the
 * caret keeps its place, and an input method can finish its word first.
 */
export function useNumberText(
  ref: RefObject<HTMLInputElement | null>,
  { value, onChange }: { value: string; onChange: (canonical: string) => void },
  shown: string,
  applyEdit: (edit: { text: string; caret: number; selectedBefore?: TextRange }) => EditedText | undefined,
) {
  const { change, onHistoryKey } = useTypingHistory(value, onChange)
  const [draft, setDraft] = useState<string | null>(null)
  const [selection, setSelection] = useState<TextRange>()
  const selectedBefore = useRef<TextRange>(undefined)

  useLayoutEffect(() => {
    const input = ref.current
    if (selection && input && document.activeElement === input) {
      input.setSelectionRange(selection.start, selection.end)
    }
  }, [selection, ref])

  // Again after every drawing: a field that gains a wrapper gets another element. React's own event isn't the browser's.
  useEffect(() => {
    const input = ref.current
    if (!input) return
    const remember = (event: InputEvent) => {
      if (!event.isComposing) selectedBefore.current = selectionOf(input)
    }
    input.addEventListener('beforeinput', remember)
    return () => input.removeEventListener('beforeinput', remember)
  })

  const take = (input: HTMLInputElement) => {
    const selected = selectedBefore.current
    selectedBefore.current = undefined
    const edit = applyEdit({
      text: input.value,
      caret: selectionOf(input).start,
      selectedBefore: selected,
    })
    if (edit) change(edit.canonical)
    // After a refused edit everything is as it was, and the next digit goes where the person was typing.
    setSelection(edit ? { start: edit.caret, end: edit.caret } : selected && { ...selected })
  }
  const textProps = {
    value: draft ?? shown,
    onChange: (event: ChangeEvent<HTMLInputElement>) => {
      if ((event.nativeEvent as InputEvent).isComposing) setDraft(event.target.value)
      else take(event.target)
    },
    onCompositionStart: (event: CompositionEvent<HTMLInputElement>) => {
      selectedBefore.current = selectionOf(event.currentTarget)
    },
    onCompositionEnd: (event: CompositionEvent<HTMLInputElement>) => {
      setDraft(null)
      take(event.currentTarget)
    },
  }
  return { textProps, change, onHistoryKey }
}
