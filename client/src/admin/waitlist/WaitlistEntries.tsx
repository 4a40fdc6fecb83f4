import { Archive, FileText, Send } from 'lucide-react'
import { useState } from 'react'
import type { WaitlistEntryWire } from '../../data/wire/admin/waitlist'
import { formatNumber, formatTimestamp } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { Pill } from '../../ui/pill/Pill'
import { cutFirstLine } from './cutFirstLine'
import { singlePress } from './singlePress'
import { ENTRY_TEXTS } from './texts'
import type { Waitlist } from './useWaitlist'
import './waitlist.css'

interface WaitlistEntriesProps {
  id: string
  entries: readonly WaitlistEntryWire[]
  waitlist: Waitlist
  /** Called when an action for one of the entries begins. */
  onWork: () => void
}

export function WaitlistEntries({ id, entries, waitlist, onWork }: WaitlistEntriesProps) {
  const [fileId, setFileId] = useState<string | null>(null)
  return (
    <ul id={id} className="waitlist-entries">
      {entries.map((entry) => (
        <Entry
          key={entry.id}
          entry={entry}
          waitlist={waitlist}
          onWork={onWork}
          showsFile={entry.id === fileId}
          onFile={() => setFileId(entry.id === fileId ? null : entry.id)}
        />
      ))}
    </ul>
  )
}

interface EntryProps extends Pick<WaitlistEntriesProps, 'waitlist' | 'onWork'> {
  entry: WaitlistEntryWire
  showsFile: boolean
  onFile: () => void
}

function Entry({ entry, waitlist, onWork, showsFile, onFile }: EntryProps) {
  const text = useTexts(ENTRY_TEXTS)
  const { language } = useLanguage()
  const { id, email, notified_at, file_size_bytes: size, file_first_line, sanitized_file } = entry
  const facts = [
    formatTimestamp(entry.submitted_at, language),
    entry.file_encoding,
    size !== undefined && `${formatNumber(size, language)} bytes`,
  ]
  const act = (work: () => unknown) =>
    singlePress(() => {
      onWork()
      void work()
    })
  return (
    <li>
      <div className="waitlist-entry__head">
        <div>
          <strong>{email}</strong>
          {notified_at && <Pill tone="success">{text.notified}</Pill>}
          <p>{facts.filter(Boolean).join(' · ')}</p>
        </div>
        <div className="waitlist-actions">
          {!notified_at && (
            <Button
              size="sm"
              iconOnly
              title={text.notifyOne(email)}
              aria-label={text.notifyOne(email)}
              disabled={waitlist.isBusy}
              onClick={act(() => waitlist.notifyOne(entry))}
            >
              <Send size={15} aria-hidden />
            </Button>
          )}
          {sanitized_file && (
            <Button
              size="sm"
              iconOnly
              active={showsFile}
              title={text.viewFile}
              aria-label={text.viewFile}
              aria-expanded={showsFile}
              onClick={onFile}
            >
              <FileText size={15} aria-hidden />
            </Button>
          )}
          <Button
            size="sm"
            iconOnly
            title={text.archive}
            aria-label={text.archive}
            disabled={waitlist.isBusy}
            onClick={act(() => waitlist.deleteWaitlistEntry(id))}
          >
            <Archive size={15} aria-hidden />
          </Button>
        </div>
      </div>
      {file_first_line && <code className="waitlist-line">{cutFirstLine(file_first_line)}</code>}
      {entry.user_details && (
        <p className="waitlist-note">
          <strong>{text.note}</strong> {entry.user_details}
        </p>
      )}
      {showsFile && (
        <pre className="waitlist-file" tabIndex={0} aria-label={text.viewFile}>
          {sanitized_file}
        </pre>
      )}
    </li>
  )
}
