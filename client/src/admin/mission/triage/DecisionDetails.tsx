import type { MissionDecision } from '../../../data/wire/admin/mission'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { CopyButton } from '../../../ui/copyButton/CopyButton'
import { decisionMeaning } from '../records/decisionMeaning'
import { DETAIL_TEXTS } from './decisionTexts'
import './details.css'

/** A text like this only asks for a decision. It isn't a proposal, so it isn't shown as one. */
const ASKS_TO_DECIDE = /^triage:?\s*(act|watch|dismiss)/i

/** What a decision is about, in words for somebody who hasn't seen the pattern before. */
export function DecisionDetails({ record }: { record: MissionDecision }) {
  const text = useTexts(DETAIL_TEXTS)
  const { what, help, nohelp, action } = decisionMeaning(record, useLanguage().language)
  const { proposed_action: proposal, related_prd_path: document, auto_prd_body: draft } = record
  return (
    <>
      <section className="mission-detail">
        <h3>{text.what}</h3>
        <p>{what}</p>
      </section>
      <section className="mission-detail">
        <h3>{text.help}</h3>
        <p>
          {help ?? (
            <span className="mission-detail__muted">
              <strong>{text.nohelp}</strong>
              {nohelp && ` — ${nohelp}`}
            </span>
          )}
        </p>
      </section>
      <section className="mission-detail">
        <h3>{text.action}</h3>
        <p>{action}</p>
      </section>
      {proposal && !ASKS_TO_DECIDE.test(proposal) && (
        <section className="mission-detail">
          <h3>{text.proposed}</h3>
          <p>{proposal}</p>
        </section>
      )}
      {document && (
        <p>
          {text.document} <code>{document}</code>
        </p>
      )}
      {draft && (
        <details className="mission-draft">
          <summary>{text.draft}</summary>
          <CopyButton value={draft} label="" title={text.copyDraft} ariaLabel={text.copyDraft} />
          {/* Can take the focus, so that the arrow keys scroll it. */}
          <pre tabIndex={0}>{draft}</pre>
          <p className="mission-detail__muted">{text.draftNote}</p>
        </details>
      )}
    </>
  )
}
