import { MISSING } from '../../lib/format'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { Pill } from '../../ui/pill/Pill'
import { AdminTable } from '../kit/AdminTable'
import './analytics.css'
import { TEXTS } from './texts'

/** What of the operator's own portfolio had no price at the last attempt. */
export function FailedQuotes() {
  const text = useTexts(TEXTS)
  const failed = usePortfolio().holdings.filter(({ tickerData }) => tickerData?._quoteFailed)
  if (failed.length === 0) return null
  return (
    <section className="failed-quotes">
      <h2>
        {text.failedQuotes}
        <Pill tone="danger" variant="filled">
          {failed.length}
        </Pill>
      </h2>
      <p>{text.failedQuotesHint}</p>
      <AdminTable label={text.failedQuotes}>
        <thead>
          <tr>
            {[text.ticker, text.country, text.sector, text.currency].map((header) => (
              <th key={header} scope="col">
                {header}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {failed.map(({ id, tickerData: { ticker, country, sector, currency } }) => (
            <tr key={id}>
              <th scope="row" translate="no">
                {ticker}
              </th>
              <td>{country || MISSING}</td>
              <td>{sector || MISSING}</td>
              <td>{currency || MISSING}</td>
            </tr>
          ))}
        </tbody>
      </AdminTable>
    </section>
  )
}
