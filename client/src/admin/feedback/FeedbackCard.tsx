/*
 * Draws one feedback item: a summary line that is also the toggle, and below it the details, the
 * actions and the operators' note. The card holds no state: whether it is open, the status and the
 * typed note come from the parent, and each action is handed back to it. The one exception is
 * replicating, which passes the snapshot directly to `replicateSnapshot`.
 */
import { ChevronDown, Star } from 'lucide-react'
import { useId } from 'react'
import { type FeedbackRow, type FeedbackStatus, FEEDBACK_STATUSES } from '../../data/wire/admin/feedback'
import { formatDate } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { CopyButton } from '../../ui/copyButton/CopyButton'
import { CustomSelect } from '../../ui/select/CustomSelect'
import '../../ui/surface/surface.css'
import './feedback.css'
import { FeedbackNote, type FeedbackNoteProps } from './FeedbackNote'
import { replicateSnapshot } from './replicateSnapshot'
import { SENTIMENT_LABELS, STATUS_LABELS, TEXTS } from './texts'

/**
 * Milliseconds, so one and a half seconds, given to the copy button as its reset time.
 */
const COPIED_MS = 1500

/**
 * Read out as one image with one label, so the single stars are hidden from screen readers. A
 * rating of 3 fills stars 1 to 3.
 */
function Stars({ rating }: { rating: number }) {
  const text = useTexts(TEXTS)
  return (
    <span className="feedback-stars" role="img" aria-label={text.stars(rating)}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Star key={star} size={13} aria-hidden data-filled={star <= rating} />
      ))}
    </span>
  )
}

/** One line that tells what it is about. */
function Summary({ item }: { item: FeedbackRow }) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  const { sentiment, sentiment_score: score, rating, profiles } = item
  // A status without a label is worded as resolved, while `data-status` on the dot keeps the value
  // as it came.
  const status = (STATUS_LABELS[item.status] ?? STATUS_LABELS.resolved)[language]
  // The score's type is tested, not its truth, so a score of 0 still gets a tooltip, and 0.5 reads
  // "score: 0.50". A sentiment without a label is shown as it came.
  return (
    <>
      <span
        className="feedback-dot"
        data-status={item.status}
        role="img"
        title={status}
        aria-label={text.statusOf(status)}
      />
      <span className="feedback-tool">{item.tool_key}</span>
      {profiles?.username && <span className="feedback-author">@{profiles.username}</span>}
      <span className="feedback-message" data-missing={!item.message}>
        {item.message || text.noMessage}
      </span>
      {sentiment && (
        <span
          className="feedback-sentiment"
          data-sentiment={sentiment}
          title={typeof score === 'number' ? `score: ${score.toFixed(2)}` : undefined}
        >
          {SENTIMENT_LABELS[sentiment]?.[language] ?? sentiment}
        </span>
      )}
      {rating && <Stars rating={rating} />}
      <span className="feedback-date">{formatDate(item.created_at, language)}</span>
    </>
  )
}

interface FeedbackCardProps extends FeedbackNoteProps {
  item: FeedbackRow
  isOpen: boolean
  onToggle: () => void
  onStatus: (status: FeedbackStatus) => void
}

/**
 * `note` here is the object with all three note props, not the text. The card only passes them on
 * to `FeedbackNote`.
 */
export function FeedbackCard({ item, isOpen, onToggle, onStatus, ...note }: FeedbackCardProps) {
  const text = useTexts(TEXTS)
  const { language } = useLanguage()
  // The toggle refers to this id only while the card is open, because the body isn't in the
  // document otherwise.
  const id = useId()
  const { tool_key, message, metadata } = item
  // An item without a snapshot counts as one with no entries, which hides both the replicate and
  // the copy button. Copying gives the whole snapshot, whereas replicating leaves out values that
  // `readSnapshot` doesn't accept.
  const snapshot = item.tool_snapshot ?? {}
  // Either part may be missing. A width of 390 becomes "390px" and is joined to the platform if
  // there is one; with neither, the line is left out.
  const device = [metadata?.platform, metadata?.screenWidth && `${metadata.screenWidth}px`].filter(Boolean)
  // Closing removes the body, but a half-written note survives, since its text is kept by the
  // parent. The select's value can be cast to a status because its options are made from
  // `FEEDBACK_STATUSES`.
  return (
    <li className="surface-flat feedback-card">
      <button
        type="button"
        className="feedback-card__head"
        aria-expanded={isOpen}
        aria-controls={isOpen ? id : undefined}
        onClick={onToggle}
      >
        <Summary item={item} />
        <ChevronDown size={16} aria-hidden className="feedback-card__marker" />
      </button>
      {isOpen && (
        <div id={id} className="feedback-card__body">
          {message && <p className="feedback-text">{message}</p>}
          {device.length > 0 && <p className="feedback-device">{device.join(' · ')}</p>}
          <div className="feedback-actions">
            {Object.keys(snapshot).length > 0 && (
              <>
                <Button size="sm" onClick={() => replicateSnapshot(tool_key, snapshot)}>
                  {text.replicate}
                </Button>
                <CopyButton
                  value={JSON.stringify(snapshot, null, 2)}
                  label={text.copyJson}
                  copiedLabel={text.copied}
                  title={text.copyJson}
                  ariaLabel={text.copyJson}
                  resetMs={COPIED_MS}
                  style={{ minHeight: 'var(--control-height-sm)', borderRadius: 'var(--radius-sm)' }}
                />
              </>
            )}
            <CustomSelect
              compact
              ariaLabel={text.status}
              triggerMinWidth={130}
              value={item.status}
              onChange={(status) => onStatus(status as FeedbackStatus)}
            >
              {FEEDBACK_STATUSES.map((status) => (
                <option key={status} value={status}>
                  {STATUS_LABELS[status][language]}
                </option>
              ))}
            </CustomSelect>
          </div>
          <FeedbackNote saved={item.admin_notes ?? ''} {...note} />
        </div>
      )}
    </li>
  )
}
