import { Archive, Pencil, Send } from 'lucide-react'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import type { BrokerCardProps } from './BrokerCard'
import { singlePress } from './singlePress'
import { GROUP_TEXTS } from './texts'
import './waitlist.css'

type BrokerActionsProps = Pick<BrokerCardProps, 'group' | 'waitlist' | 'question' | 'onAsk'>

/** The actions for all entries of a broker. Each button tells how many people it affects, whatever the filter shows. */
export function BrokerActions({ group, waitlist, question: asked, onAsk }: BrokerActionsProps) {
  const text = useTexts(GROUP_TEXTS)
  const { broker, everybody } = group
  const { isBusy, running } = waitlist
  const count = everybody.waiting + everybody.notified
  // With the present filter, nobody may be waiting: then there is nothing to ask.
  const question = asked === 'notify' && group.waiting === 0 ? null : asked

  /** After a failure the question stays open, for another try. */
  const settle = async (work: Promise<boolean>) => {
    if (await work) onAsk(null)
  }
  const archive = (onlyNotified: boolean) =>
    singlePress(() => void settle(waitlist.archiveBrokerGroup(broker, onlyNotified)))
  // Takes the focus: if a key is held down or pressed twice, the second press cancels.
  const cancel = (
    <Button size="sm" autoFocus disabled={running !== null} onClick={singlePress(() => onAsk(null))}>
      {text.cancel}
    </Button>
  )
  return (
    <div className="waitlist-actions">
      {question === null && (
        <Button
          size="sm"
          iconOnly
          title={text.rename}
          aria-label={text.rename}
          disabled={isBusy}
          onClick={() => onAsk('rename')}
        >
          <Pencil size={15} aria-hidden />
        </Button>
      )}
      {group.waiting > 0 && question === null && (
        <Button size="sm" variant="primary" disabled={isBusy} onClick={() => onAsk('notify')}>
          <Send size={14} aria-hidden />
          {text.notify(everybody.waiting)}
        </Button>
      )}
      {question === 'notify' && (
        <>
          <Button
            size="sm"
            variant="primary"
            loading={running === broker}
            disabled={isBusy}
            onClick={singlePress(() => void settle(waitlist.notifyWaitlist(broker)))}
          >
            {running === broker ? text.sending : text.confirmNotify(everybody.waiting)}
          </Button>
          {cancel}
        </>
      )}
      {question === 'archive' ? (
        <>
          {group.notified > 0 && (
            <Button
              size="sm"
              title={text.archiveNotifiedHint(everybody.notified)}
              disabled={isBusy}
              onClick={archive(true)}
            >
              {text.archiveNotified(everybody.notified)}
            </Button>
          )}
          <Button
            size="sm"
            variant="danger"
            title={text.archiveAllHint(count)}
            disabled={isBusy}
            onClick={archive(false)}
          >
            {text.archiveAll(count)}
          </Button>
          {cancel}
        </>
      ) : (
        question === null && (
          <Button
            size="sm"
            iconOnly
            title={text.archive}
            aria-label={text.archive}
            disabled={isBusy}
            onClick={() => onAsk('archive')}
          >
            <Archive size={15} aria-hidden />
          </Button>
        )
      )}
    </div>
  )
}
