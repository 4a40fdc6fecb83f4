import { type ChangeEvent, type CompositionEvent, type RefObject, useLayoutEffect, useState } from 'react'

interface EditedText {
  canonical: string
  /** In the text that will be shown. */
  caret: number
}

/**
 * The text of a field whose value is kept in another form. An edit that is refused leaves the field as it was; the
 * caret keeps its place, and an input method can finish its word first.
 */
export function useNumberText(
  ref: RefObject<HTMLInputElement | null>,
  shown: string,
  applyEdit: (text: string, caret: number) => EditedText | undefined,
  onChange: (canonical: string) => void,
) {
  const [draft, setDraft] = useState<string | null>(null)
  const [caret, setCaret] = useState<{ at: number } | null>(null)

  useLayoutEffect(() => {
    const input = ref.current
    if (caret && input && document.activeElement === input) input.setSelectionRange(caret.at, caret.at)
  }, [caret, ref])

  const take = (input: HTMLInputElement) => {
    const edit = applyEdit(input.value, input.selectionStart ?? input.value.length)
    if (!edit) return
    onChange(edit.canonical)
    setCaret({ at: edit.caret })
  }
  return {
    value: draft ?? shown,
    onChange: (event: ChangeEvent<HTMLInputElement>) => {
      if ((event.nativeEvent as InputEvent).isComposing) setDraft(event.target.value)
      else take(event.target)
    },
    onCompositionEnd: (event: CompositionEvent<HTMLInputElement>) => {
      setDraft(null)
      take(event.currentTarget)
    },
  }
}
