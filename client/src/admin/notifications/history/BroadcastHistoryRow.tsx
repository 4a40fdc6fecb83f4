import { Copy, type LucideIcon, Pencil, Trash2 } from 'lucide-react'
import type { BroadcastRecord } from '../../../data/wire/admin/broadcasts'
import { MISSING } from '../../../lib/format'
import type { Language } from '../../../lib/language'
import { Button } from '../../../ui/button/Button'
import { Pill } from '../../../ui/pill/Pill'
import { ExpandableRow } from '../../kit/ExpandableRow'
import { broadcastDate, broadcastTime, typeColours } from '../broadcast'
import { HISTORY_TEXTS as TEXTS } from '../texts'
import './history.css'

interface ActionProps {
  icon: LucideIcon
  hint: string
  label: string
  onClick: () => void
  isBusy?: boolean
  isDanger?: boolean
}

const Action = ({ icon: Icon, hint, label, onClick, isBusy, isDanger }: ActionProps) => (
  <Button
    iconOnly
    size="sm"
    title={hint}
    aria-label={label}
    disabled={isBusy}
    data-danger={isDanger}
    onClick={onClick}
  >
    <Icon size={16} aria-hidden />
  </Button>
)

function ReadCount({ read_count, sent_count }: BroadcastRecord) {
  if (read_count === null) return <span title={TEXTS.unknownReads}>{MISSING}</span>
  return (
    <>
      <strong>{read_count}</strong> / {sent_count}
    </>
  )
}

interface SentTextProps {
  language: Language
  heading: string
  title: string
  body: string | null
}

const SentText = ({ language, heading, title, body }: SentTextProps) => (
  <section lang={language}>
    <h2>{heading}</h2>
    <strong>{title}</strong>
    <p data-missing={!body}>{body || TEXTS.noBody[language]}</p>
  </section>
)

interface BroadcastHistoryRowProps {
  record: BroadcastRecord
  isOpen: boolean
  isDeleting: boolean
  onToggle: () => void
  /** Opens the message in the composer. */
  onOpen: (mode: 'edit' | 'reuse') => void
  onDelete: () => void
}

/** One broadcast; it opens to show the whole text in both languages. */
export function BroadcastHistoryRow(props: BroadcastHistoryRowProps) {
  const { record, isOpen, isDeleting, onToggle, onOpen, onDelete } = props
  const { type, title_en: title, created_at, updated_at, sent_count } = record
  return (
    <ExpandableRow
      isOpen={isOpen}
      onToggle={onToggle}
      label={isOpen ? TEXTS.hide(title) : TEXTS.show(title)}
      hint={isOpen ? TEXTS.hideHint : TEXTS.showHint}
      columns={7}
      cells={
        <>
          <td className="broadcast-date">{broadcastDate(created_at)}</td>
          <td>
            <span className="broadcast-type" style={typeColours(type)}>
              {type}
            </span>
          </td>
          <td className="broadcast-title">
            <div>
              <span title={title}>{title}</span>
              {updated_at && (
                <span title={TEXTS.editedHint(broadcastTime(updated_at))}>
                  <Pill marginLeft={0}>{TEXTS.edited}</Pill>
                </span>
              )}
            </div>
          </td>
          <td data-centered className="broadcast-figure">
            <strong>{sent_count}</strong>
          </td>
          <td data-centered className="broadcast-figure broadcast-figure--read">
            <ReadCount {...record} />
          </td>
          <td>
            <div className="broadcast-row-actions">
              <Action
                icon={Pencil}
                hint={TEXTS.correctHint}
                label={TEXTS.correct(title)}
                onClick={() => onOpen('edit')}
              />
              <Action
                icon={Copy}
                hint={TEXTS.reuseHint}
                label={TEXTS.reuse(title)}
                onClick={() => onOpen('reuse')}
              />
              <Action
                icon={Trash2}
                hint={TEXTS.deleteHint}
                label={TEXTS.delete(title)}
                isBusy={isDeleting}
                isDanger
                onClick={onDelete}
              />
            </div>
          </td>
        </>
      }
    >
      <div className="broadcast-texts">
        <SentText language="en" heading="English" title={title} body={record.body_en} />
        <SentText language="fr" heading="Français" title={record.title_fr} body={record.body_fr} />
        <small>{TEXTS.times(broadcastTime(created_at), updated_at ? broadcastTime(updated_at) : null)}</small>
      </div>
    </ExpandableRow>
  )
}
