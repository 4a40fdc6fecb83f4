/*
 * Shows the feedback list with three filters and one card per item. Picking a filter changes the
 * state that `useFeedbackList` is given, and the items, the error and the loading state that come
 * back decide between skeleton, list, empty state and error. Which card is open and which note is
 * being written are kept here rather than in the cards, so there is at most one of each. Status
 * changes and notes both go through `update`.
 */
import { useState } from 'react'
import { FEEDBACK_STATUSES, SENTIMENTS } from '../../data/wire/admin/feedback'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { AdminTab } from '../kit/AdminTab'
import { SkeletonTable } from '../kit/Skeletons'
import { EmptyState, ErrorState } from '../kit/states'
import { Toolbar } from '../kit/Toolbar'
import './feedback.css'
import { FeedbackCard } from './FeedbackCard'
import { SENTIMENT_LABELS, STATUS_LABELS, TEXTS } from './texts'
import { type FeedbackFilter, useFeedbackList } from './useFeedbackList'

interface FilterProps {
  label: string
  /**
   * Label of the first option, the one for no filter.
   */
  all: string
  /** Pairs of a value and its label. */
  options: readonly (readonly [string, string])[]
  value: string
  onChange: (value: string) => void
}

/**
 * Holds no choice itself: the select shows `value`, which changes only after `onChange` has
 * reached the tab's state.
 */
const Filter = ({ label, all, options, value, onChange }: FilterProps) => (
  <CustomSelect ariaLabel={label} triggerMinWidth={150} value={value} onChange={onChange}>
    <option value="">{all}</option>
    {options.map(([key, name]) => (
      <option key={key} value={key}>
        {name}
      </option>
    ))}
  </CustomSelect>
)

/** What people say about the calculators, and what came of it. */
export function AdminFeedback() {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const [filter, setFilter] = useState<FeedbackFilter>({ tool: '', status: '', sentiment: '' })
  // An id and not a position, so the same item stays open when the list changes. If a filter takes
  // that item away, no card is open, and it is open again once the item returns.
  const [openId, setOpenId] = useState<string | null>(null)
  /** The note that is being written, of one item at a time. */
  const [note, setNote] = useState<{ id: string; text: string } | null>(null)
  // Items and an error can be there together: when a later load fails, earlier items may remain,
  // and they are then shown below the error.
  const { items, isLoading, error, reload, update } = useFeedbackList(filter)
  // Replaces just the given part, so choosing a status keeps the chosen calculator and sentiment.
  const choose = (part: Partial<FeedbackFilter>) => setFilter((now) => ({ ...now, ...part }))
  // The chosen calculator stays in the list even if it has no feedback now.
  const tools = [...new Set([...items.map(({ tool_key }) => tool_key), filter.tool])].filter(Boolean).sort()

  // Takes the note as it was when submitted, because the state may have moved on by the time the
  // backend answers. If saving fails, the note stays open with its text. If "Call back" is being
  // saved and the operator has typed "Call back Monday" meanwhile, the texts differ and the note
  // stays open as well. The same holds if another item's note was begun.
  async function saveNote(written: { id: string; text: string }) {
    const isSaved = await update(written.id, { admin_notes: written.text })
    // The note closes, unless the operator has typed on meanwhile.
    if (isSaved) setNote((now) => (now?.id === written.id && now.text === written.text ? null : now))
  }

  // The count stays blank while loading and after a failure that left no items, since a zero would
  // say that there is no feedback. For the same reason the empty state appears only without an
  // error. The count sits in a status region, so screen readers can announce it when a filter
  // changes it.
  return (
    <AdminTab title={text.title}>
      <Toolbar>
        <Filter
          label={text.byTool}
          all={text.allTools}
          options={tools.map((key) => [key, key])}
          value={filter.tool}
          onChange={(tool) => choose({ tool })}
        />
        <Filter
          label={text.byStatus}
          all={text.allStatuses}
          options={FEEDBACK_STATUSES.map((key) => [key, STATUS_LABELS[key][language]])}
          value={filter.status}
          onChange={(status) => choose({ status })}
        />
        <Filter
          label={text.bySentiment}
          all={text.allSentiments}
          options={SENTIMENTS.map((key) => [key, SENTIMENT_LABELS[key][language]])}
          value={filter.sentiment}
          onChange={(sentiment) => choose({ sentiment })}
        />
        <span className="feedback-count" role="status">
          {isLoading || (error !== null && items.length === 0) ? '' : text.results(items.length)}
        </span>
        <ul className="feedback-legend" title={text.legend} aria-label={text.legend}>
          {FEEDBACK_STATUSES.map((status) => (
            <li key={status}>
              <span className="feedback-dot" data-status={status} />
              {STATUS_LABELS[status][language]}
            </li>
          ))}
        </ul>
      </Toolbar>
      {error !== null && (
        <ErrorState title={text.failed} message={error} onRetry={reload} retryLabel={text.retry} />
      )}
      {isLoading ? (
        <SkeletonTable rows={6} columns={4} />
      ) : items.length > 0 ? (
        <ul className="feedback-list" data-ph-mask="words">
          {items.map((item) => (
            <FeedbackCard
              key={item.id}
              item={item}
              isOpen={item.id === openId}
              onToggle={() => setOpenId((now) => (now === item.id ? null : item.id))}
              onStatus={(status) => void update(item.id, { status })}
              note={note?.id === item.id ? note.text : null}
              onNote={(written) => setNote({ id: item.id, text: written })}
              onSaveNote={(written) => void saveNote({ id: item.id, text: written })}
            />
          ))}
        </ul>
      ) : (
        error === null && <EmptyState title={text.none} description={text.noneHint} />
      )}
    </AdminTab>
  )
}
