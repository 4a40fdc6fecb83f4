import type { ReactNode } from 'react'
import type { EmailContactRow } from '../../data/wire/admin/emails'
import { formatShortDate, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { Dialog } from '../../ui/dialog/Dialog'
import { cohortChip, statusChip } from './cohorts'
import { ContactChip } from './ContactChip'
import './emails.css'
import { DETAIL_TEXTS } from './texts'

const EmailDetailRow = ({ label, children }: { label: string; children: ReactNode }) => (
  <div>
    <dt>{label}</dt>
    <dd>{children || MISSING}</dd>
  </div>
)

interface EmailDetailsDialogProps {
  contact: EmailContactRow
  onClose: () => void
}

export function EmailDetailsDialog({ contact, onClose }: EmailDetailsDialogProps) {
  const text = useTexts(DETAIL_TEXTS)
  const { language } = useLanguage()
  const date = (at: string | null) => formatShortDate(at, language)
  return (
    <Dialog open onClose={onClose} title={<span className="email-title">{contact.email}</span>}>
      <div data-ph-mask="">
        <ContactChip chip={cohortChip(contact.cohort)} />
        <dl className="email-details">
          <EmailDetailRow label={text.subscribedAt}>{date(contact.subscribed_at)}</EmailDetailRow>
          <EmailDetailRow label={text.locale}>{contact.subscriber_locale}</EmailDetailRow>
          <EmailDetailRow label={text.source}>{contact.subscriber_source}</EmailDetailRow>
          <EmailDetailRow label={text.unsubscribedAt}>{date(contact.unsubscribed_at)}</EmailDetailRow>
          <EmailDetailRow label={text.accountCreated}>{date(contact.account_created_at)}</EmailDetailRow>
          <EmailDetailRow label={text.confirmed}>
            {contact.account_confirmed ? text.yes : text.no}
          </EmailDetailRow>
          <EmailDetailRow label={text.reason}>{contact.suppression_reason}</EmailDetailRow>
          <EmailDetailRow label={text.bounceType}>{contact.suppression_bounce_type}</EmailDetailRow>
          <EmailDetailRow label={text.suppressedAt}>{date(contact.suppressed_at)}</EmailDetailRow>
          <EmailDetailRow label={text.status}>
            {statusChip(contact.resend_status)?.label[language] ?? text.noStatus}
          </EmailDetailRow>
          <EmailDetailRow label={text.contactId}>{contact.resend_contact_id}</EmailDetailRow>
        </dl>
      </div>
    </Dialog>
  )
}
