import { ChevronRight } from 'lucide-react'
import { useEffect, useId, useRef } from 'react'
import { formatDate, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { isFocusLost } from '../../ui/overlay/focus'
import '../../ui/surface/surface.css'
import { BrokerActions } from './BrokerActions'
import type { BrokerGroup } from './groupEntries'
import { RenameBroker } from './RenameBroker'
import { GROUP_TEXTS } from './texts'
import type { Waitlist } from './useWaitlist'
import { WaitlistEntries } from './WaitlistEntries'
import './waitlist.css'

/** The questions before an action for a whole broker. */
export type Question = 'notify' | 'archive' | 'rename'

export interface BrokerCardProps {
  group: BrokerGroup
  waitlist: Waitlist
  isOpen: boolean
  onToggle: () => void
  /** The one that was worked on last. */
  isLatest: boolean
  question: Question | null
  onAsk: (question: Question | null) => void
  onRenamed: (name: string) => void
}

export function BrokerCard(props: BrokerCardProps) {
  const { group, waitlist, isOpen, onToggle, isLatest, question, onAsk, onRenamed } = props
  const text = useTexts(GROUP_TEXTS)
  const { language } = useLanguage()
  const toggle = useRef<HTMLButtonElement>(null)
  const id = useId()
  // The button that was pressed may have disappeared, with its question or its entry.
  useEffect(() => {
    if (isLatest && question === null && isFocusLost()) toggle.current?.focus({ preventScroll: true })
  }, [isLatest, question, group])

  const { waiting, notified, oldest_submitted_at: oldest } = group
  return (
    <section className="surface-flat waitlist-card" data-ph-mask="">
      <header>
        {question === 'rename' ? (
          <RenameBroker
            group={group}
            waitlist={waitlist}
            onCancel={() => onAsk(null)}
            onRenamed={onRenamed}
          />
        ) : (
          <>
            <h2>
              <button
                ref={toggle}
                type="button"
                aria-expanded={isOpen}
                aria-controls={isOpen ? id : undefined}
                onClick={onToggle}
              >
                <ChevronRight size={16} aria-hidden />
                <span>
                  {group.broker || MISSING}
                  <small>{text.summary(waiting, notified, formatDate(oldest, language))}</small>
                </span>
              </button>
            </h2>
            <BrokerActions group={group} waitlist={waitlist} question={question} onAsk={onAsk} />
          </>
        )}
      </header>
      {isOpen && (
        <WaitlistEntries id={id} entries={group.entries} waitlist={waitlist} onWork={() => onAsk(null)} />
      )}
    </section>
  )
}
