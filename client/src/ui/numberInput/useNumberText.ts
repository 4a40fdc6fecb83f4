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
 * Manages the text of a field whose value is stored in another form. A refused edit leaves the field as it was. The
 * caret keeps its place, and an input method can complete its word first.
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

  // Runs after every drawing, since the input can be replaced by another element. React's event of this name isn't the
  // browser's one.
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
    // After a refused edit, the selection is restored, so that the person can go on typing at the same place.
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
