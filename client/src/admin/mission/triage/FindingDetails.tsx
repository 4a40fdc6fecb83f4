import { parseFindingText } from '../../../data/wire/admin/findingText'
import type { MissionFinding } from '../../../data/wire/admin/mission'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { useTexts } from '../../../state/language/useTexts'
import { SourceLink } from '../cards/SourceLink'
import { formatAgoShort, formatDateTime } from '../records/ago'
import { realTheme } from '../records/decisionTitle'
import './details.css'
import { DETAIL_TEXTS } from './findingTexts'

/** Why a finding matters to Talvo, if that is known. */
function Angle({ finding }: { finding: MissionFinding }) {
  const text = useTexts(DETAIL_TEXTS)
  const { proposed_angle: angle, theme, talvo_relevance: relevance, corroboration_count } = finding
  const sources = (corroboration_count ?? 0) > 1 ? corroboration_count : null
  const shownTheme = realTheme(theme)
  if (!angle && !shownTheme && !relevance && !sources) return null
  return (
    <div className="mission-angle">
      {angle && <p>{angle}</p>}
      <ul className="mission-facts">
        {shownTheme && (
          <li>
            {text.theme} {shownTheme}
          </li>
        )}
        {relevance && (
          <li>
            {text.relevance} {relevance}
          </li>
        )}
        {sources && (
          <li>
            {text.sources} ×{sources}
          </li>
        )}
      </ul>
    </div>
  )
}

export function FindingDetails({ record }: { record: MissionFinding }) {
  const text = useTexts(DETAIL_TEXTS)
  const { language } = useLanguage()
  const { recognized, raw, what, why, account, platform, verdict } = parseFindingText(record.finding_text)
  const { audit_run_at: foundAt, external_url: link } = record
  return (
    <>
      <Angle finding={record} />
      {!recognized && <p className="mission-detail__text">{raw}</p>}
      {what && (
        <section className="mission-detail">
          <h3>{text.what}</h3>
          <p>{what}</p>
        </section>
      )}
      {why && (
        <section className="mission-detail">
          <h3>{text.why}</h3>
          <p>{why}</p>
        </section>
      )}
      <ul className="mission-facts">
        {account && platform && <li>{text.account(account, platform)}</li>}
        {verdict && (
          <li>
            {text.verdict} {verdict}
          </li>
        )}
        <li title={formatDateTime(foundAt, language)}>
          {text.received} {formatAgoShort(foundAt, language)}
        </li>
        {link && (
          <li>
            <SourceLink href={link}>{text.open}</SourceLink>
          </li>
        )}
      </ul>
    </>
  )
}
