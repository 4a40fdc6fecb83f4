import { TriangleAlert } from 'lucide-react'
import { useId, useRef, useState } from 'react'
import { MAX_CONTROL_TEXT } from '../../data/controls'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { TextField } from '../../ui/fields/TextField'
import '../../ui/fields/fields.css'
import { Form } from '../../ui/form/Form'
import { capitalizeFirst } from '../kit/capitalizeFirst'
import './controlForm.css'
import { type ControlFields, isConfirmed } from './form'
import { TEXTS } from './texts'

interface LevelChoiceProps {
  value: ControlFields['level']
  onChange: (level: ControlFields['level']) => void
}

function LevelChoice({ value, onChange }: LevelChoiceProps) {
  const text = useTexts(TEXTS)
  const name = useId()
  return (
    <fieldset className="control-form__levels">
      <legend>{text.level}</legend>
      {(['soft', 'hard'] as const).map((level) => (
        <label key={level}>
          <input type="radio" name={name} checked={value === level} onChange={() => onChange(level)} />
          <span>
            <strong>{text[level]}</strong> — {text[`${level}Hint`]}
          </span>
        </label>
      ))}
    </fieldset>
  )
}

interface ControlFormProps {
  fields: ControlFields
  onChange: (change: Partial<ControlFields>) => void
  /** Asks for no message and no time, since nobody would see them. */
  isSilent: boolean
  hasLevel: boolean
  /** Asks for a reason and a typed confirmation, since this may lock everybody out. */
  needsConfirmation: boolean
  /** The form is disabled while it is sent: what is typed now would be lost. */
  isSaving: boolean
  isBusy: boolean
  onSubmit: () => void
  onCancel: () => void
}

/** What people are told about something that is out of service, and for how long it is. */
export function ControlForm(props: ControlFormProps) {
  const { fields, onChange, isSilent, hasLevel, needsConfirmation, isSaving, isBusy, onSubmit, onCancel } =
    props
  const text = useTexts(TEXTS)
  const timeRef = useRef<HTMLInputElement>(null)
  const [isTimeWrong, setIsTimeWrong] = useState(false)
  const isReady = !needsConfirmation || isConfirmed(fields)

  const textInput = (name: 'messageEn' | 'messageFr' | 'reason', label: string, placeholder: string) => (
    <input
      type="text"
      className="tool-input"
      aria-label={label}
      placeholder={placeholder}
      maxLength={MAX_CONTROL_TEXT}
      value={fields[name]}
      onChange={({ target }) => onChange({ [name]: capitalizeFirst(target.value, fields[name]) })}
    />
  )
  const submit = () => {
    // The browser reports a time that is only half filled in as empty.
    const isWrong = timeRef.current?.validity.valid === false
    setIsTimeWrong(isWrong)
    if (isReady && !isBusy && !isWrong) onSubmit()
  }
  return (
    <Form className="control-form" onSubmit={submit}>
      <fieldset disabled={isSaving}>
        <p className="control-form__hint">{isSilent ? text.silentHint : text.messageHint}</p>
        {!isSilent && (
          <>
            <div className="control-form__messages">
              {textInput('messageEn', text.messageEn, 'Message (EN)')}
              {textInput('messageFr', text.messageFr, 'Message (FR)')}
            </div>
            <div className="control-form__time">
              <TextField
                ref={timeRef}
                type="datetime-local"
                label={text.backBy}
                max="9999-12-31T23:59"
                value={fields.backBy}
                error={isTimeWrong ? text.incompleteTime : undefined}
                onChange={(backBy) => {
                  setIsTimeWrong(false)
                  onChange({ backBy })
                }}
              />
            </div>
          </>
        )}
        {hasLevel && <LevelChoice value={fields.level} onChange={(level) => onChange({ level })} />}
        {needsConfirmation && (
          <>
            {textInput('reason', text.reason, text.reasonPlaceholder)}
            <label className="control-form__word">
              <span>
                <TriangleAlert size={16} aria-hidden />
                {text.typeWord}
              </span>
              <input
                type="text"
                className="tool-input"
                placeholder="DISABLE"
                autoComplete="off"
                autoCapitalize="characters"
                spellCheck={false}
                value={fields.word}
                onChange={({ target }) => onChange({ word: target.value })}
              />
            </label>
          </>
        )}
      </fieldset>
      <div className="control-form__buttons">
        <Button
          type="submit"
          variant={!isReady ? 'secondary' : needsConfirmation ? 'danger' : 'primary'}
          disabled={!isReady || isBusy}
          loading={isSaving}
        >
          {needsConfirmation ? text.disableNow : text.save}
        </Button>
        <Button disabled={isSaving} onClick={onCancel}>
          {text.cancel}
        </Button>
      </div>
    </Form>
  )
}
