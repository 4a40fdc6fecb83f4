/*
 * Shows the saved note as a link button, and a one-line form in its place while `note` is a text.
 * The typed text belongs to the parent: a click passes the saved note to `onNote`, which starts
 * the edit, and the parent ends it by setting `note` back to null.
 */
import { useRef } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import '../../ui/fields/fields.css'
import { Form } from '../../ui/form/Form'
import { useFocusReturn } from '../../ui/overlay/useFocusReturn'
import { capitalizeFirst } from '../kit/capitalizeFirst'
import './feedback.css'
import { TEXTS } from './texts'

export interface FeedbackNoteProps {
  /** The text that is being typed; null if nobody is editing. */
  note: string | null
  onNote: (note: string) => void
  onSaveNote: (note: string) => void
}

/** The operators' own note. Saving an empty text removes it. */
export function FeedbackNote({ saved, note, onNote, onSaveNote }: FeedbackNoteProps & { saved: string }) {
  const text = useTexts(TEXTS)
  // Null while the form is shown, since the button is then not in the document.
  const opener = useRef<HTMLButtonElement>(null)
  useFocusReturn(note !== null, opener)
  // Compared with null, because an empty text is also an edit in progress, such as a note just
  // begun.
  if (note === null) {
    return (
      <Button ref={opener} variant="link" className="feedback-note" onClick={() => onNote(saved)}>
        {saved || text.addNote}
      </Button>
    )
  }
  return (
    <Form className="feedback-note-form" onSubmit={() => onSaveNote(note)}>
      <input
        type="text"
        className="tool-input"
        aria-label={text.notes}
        placeholder={text.notesHint}
        autoComplete="off"
        autoFocus
        value={note}
        onChange={({ target }) => onNote(capitalizeFirst(target.value, note))}
      />
      <Button type="submit" iconOnly aria-label={text.saveNotes} title={text.saveNotes}>
        ✓
      </Button>
    </Form>
  )
}
