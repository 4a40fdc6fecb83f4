import { type ComponentProps, useId } from 'react'
import { LONG_NOTIFICATION_CHARS } from '../../../blocks/notifications/rules'
import { BROADCAST_BODY_MAX, BROADCAST_TITLE_MAX } from '../../../data/wire/admin/broadcasts'
import { useStore } from '../../../lib/store'
import { Button } from '../../../ui/button/Button'
import '../../../ui/fields/cells.css'
import { CheckboxField } from '../../../ui/fields/CheckboxField'
import '../../../ui/fields/fields.css'
import { passFocusOn } from '../../../ui/overlay/focus'
import { CustomSelect } from '../../../ui/select/CustomSelect'
import { capitalizeFirst } from '../../kit/capitalizeFirst'
import { StatusLine } from '../../kit/states'
import { BROADCAST_TYPES, canBeSent, isBroadcastDefault } from '../broadcast'
import { TEXTS } from '../texts'
import { BroadcastPreview } from './BroadcastPreview'
import './composer.css'
import { composer } from './composer'
import { CorrectionBanner } from './CorrectionBanner'

const CharCounter = ({ id, value, max }: { id: string; value: string; max: number }) => (
  <small id={id} className="broadcast-count" data-nearly-full={value.length > max * 0.8}>
    {value.length}/{max}
  </small>
)

interface DraftFieldProps {
  name: 'titleEn' | 'titleFr' | 'bodyEn' | 'bodyFr'
  placeholder: string
}

/** The field for one text in one language. */
function DraftField({ name, placeholder }: DraftFieldProps) {
  const value = useStore(composer.state).draft[name]
  const id = useId()
  const isTitle = name.startsWith('title')
  const max = isTitle ? BROADCAST_TITLE_MAX : BROADCAST_BODY_MAX
  const field: ComponentProps<'input'> & ComponentProps<'textarea'> = {
    id,
    value,
    placeholder,
    maxLength: max,
    className: 'tool-input',
    lang: name.endsWith('Fr') ? 'fr' : 'en',
    autoCapitalize: 'sentences',
    'aria-describedby': `${id}-count`,
    onChange: ({ target }: { target: { value: string } }) =>
      composer.edit({ [name]: capitalizeFirst(target.value, value) }),
  }
  return (
    <div className="broadcast-field">
      <div>
        <label className="tool-label" htmlFor={id}>
          {TEXTS[name]}
        </label>
        <CharCounter id={`${id}-count`} value={value} max={max} />
      </div>
      {isTitle ? <input type="text" autoComplete="off" {...field} /> : <textarea rows={3} {...field} />}
    </div>
  )
}

/** The button that clears the text disappears with it, so the focus moves on first. */
function clear() {
  passFocusOn()
  composer.clear()
}

/** Writes to everybody, or corrects what they have. */
export function BroadcastForm() {
  const { draft, target, isRestored, remarksUnread, isSending, result } = useStore(composer.state)
  const typeId = useId()
  const [idle, busy] = target ? [TEXTS.save, TEXTS.saving] : [TEXTS.send, TEXTS.sending]
  return (
    <div className="broadcast-form">
      {target && <CorrectionBanner target={target} onCancel={composer.cancelCorrection} />}
      {isRestored && !target && !isSending && (
        <p className="broadcast-restored" role="status">
          {TEXTS.restored}{' '}
          <Button variant="link" onClick={clear}>
            {TEXTS.discard}
          </Button>
        </p>
      )}
      <div className="broadcast-field broadcast-field--type">
        <label className="tool-label" htmlFor={typeId}>
          {TEXTS.type}
        </label>
        <CustomSelect id={typeId} value={draft.type} onChange={(type) => composer.edit({ type })}>
          {BROADCAST_TYPES.map(({ value, label }) => (
            <option key={value} value={value}>
              {label}
            </option>
          ))}
        </CustomSelect>
      </div>
      <DraftField name="titleEn" placeholder={TEXTS.titleHintEn} />
      <DraftField name="titleFr" placeholder={TEXTS.titleHintFr} />
      <DraftField name="bodyEn" placeholder={TEXTS.bodyHintEn} />
      <DraftField name="bodyFr" placeholder={TEXTS.bodyHintFr} />
      <BroadcastPreview language="en" type={draft.type} title={draft.titleEn} body={draft.bodyEn} />
      <BroadcastPreview language="fr" type={draft.type} title={draft.titleFr} body={draft.bodyFr} />
      <p className="broadcast-note">{TEXTS.foldNote(LONG_NOTIFICATION_CHARS)}</p>
      {target && (
        <CheckboxField checked={remarksUnread} onChange={composer.setRemarksUnread}>
          <strong>{TEXTS.remark}</strong>
          <br />
          {TEXTS.remarkHint}
        </CheckboxField>
      )}
      <StatusLine {...result} />
      <div className="broadcast-actions">
        <Button
          variant="primary"
          loading={isSending}
          disabled={!canBeSent(draft)}
          onClick={() => void composer.submit()}
        >
          {isSending ? busy : idle}
        </Button>
        {!target && !isBroadcastDefault(draft) && (
          <Button title={TEXTS.clearHint} onClick={clear}>
            {TEXTS.clear}
          </Button>
        )}
      </div>
    </div>
  )
}
