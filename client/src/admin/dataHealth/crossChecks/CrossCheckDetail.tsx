import type { CrossCheckWire } from '../../../data/wire/admin/dataSources'
import { MISSING } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import './crossChecks.css'
import { isPlausibility } from './crossCheckSummary'
import { formatRefValue, formatSignedDelta } from './formatFigures'
import { TEXTS } from './texts'

const fieldName = (side: { source?: string; field?: string } | null | undefined) =>
  `${side?.source ?? ''}.${side?.field ?? ''}`

/** Where the figures of a check come from, why they must agree, and what to do if they don't. */
export function CrossCheckDetail({ check }: { check: CrossCheckWire }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const isRule = isPlausibility(check)
  const rationale = language === 'fr' ? check.rationaleFr : check.rationale
  return (
    <>
      <table className="health-check__figures">
        <tbody>{isRule ? <RuleRows check={check} /> : <ComparedRows check={check} />}</tbody>
      </table>
      {rationale && (
        <p>
          <em>{rationale}</em>
        </p>
      )}
      {check.status === 'diverged' && (
        <p className="health-check__guidance">
          <strong>{text.action}</strong>
          {isRule ? text.verify : text.compare}
        </p>
      )}
      {check.status === 'insufficient_data' && !isRule && <p>{text.activate}</p>}
    </>
  )
}

function RuleRows({ check }: { check: CrossCheckWire }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <>
      <tr>
        <th scope="row">{text.source}</th>
        <td>{fieldName(check)}</td>
      </tr>
      <tr>
        <th scope="row">{text.result}</th>
        <td data-tone={check.status === 'ok' ? 'green' : 'orange'}>{check.detail || MISSING}</td>
      </tr>
    </>
  )
}

function ComparedRows({ check: { a, b, status, delta } }: { check: CrossCheckWire }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  return (
    <>
      {[a, b].map((side, index) => (
        <tr key={index}>
          <th scope="row">{index === 0 ? text.sourceA : text.sourceB}</th>
          <td>{fieldName(side)}</td>
          <td data-number>{formatRefValue(side?.value)}</td>
        </tr>
      ))}
      {status === 'diverged' && delta != null && (
        <tr>
          <th scope="row" colSpan={2}>
            {text.difference}
          </th>
          <td data-number data-tone="orange">
            {formatSignedDelta(delta)}
          </td>
        </tr>
      )}
    </>
  )
}
