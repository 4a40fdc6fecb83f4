import { useId, useState } from 'react'
import { MISSING } from '../../lib/format'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { isCashHolding } from '../../state/portfolio/holdingRules'
import { BottomSheet } from '../../ui/sheet/BottomSheet'
import '../page/dashboard.css'
import { useHoldingsTable, useTableSlice } from '../table/tableStore'
import { useHoldingsView } from '../table/view'
import './cards.css'
import { holdingFacts } from './holdingFacts'
import { TEXTS } from './texts'

/** All that is known of one holding, as it was when the sheet opened. */
export function HoldingDetailsSheet({ totalValueCad }: { totalValueCad: number }) {
  const { t, language } = useLanguage('portfolio', 'securities')
  const text = useTexts(TEXTS)
  const { rates } = useExchangeRate()
  const { priceMode } = useHoldingsView()
  const table = useHoldingsTable()
  const asked = useTableSlice(({ detailsOf }) => detailsOf)
  const titleId = useId()
  // The sheet keeps its content while it slides away.
  const [shown, setShown] = useState(asked)
  if (asked && asked !== shown) setShown(asked)
  if (!shown) return null
  const { ticker, name } = shown.tickerData
  const groups = holdingFacts(shown, { totalValueCad, rates, priceMode, language, t })
  return (
    <BottomSheet
      open={asked !== null}
      onClose={() => table.patch({ detailsOf: null })}
      labelledBy={titleId}
      closeLabel={text.close}
      head={
        <div>
          <h2 id={titleId} translate={isCashHolding(shown) ? undefined : 'no'}>
            {isCashHolding(shown) ? t('sector.Cash') : ticker || MISSING}
          </h2>
          {!isCashHolding(shown) && name && (
            <p className="holding-details__name" data-ph-mask="words">
              {name}
            </p>
          )}
        </div>
      }
    >
      <div className="holding-details" data-ph-mask="">
        {groups.map((group) => (
          <dl key={group[0]?.label} className="ledger">
            {group.map(({ label, value }) => (
              <div key={label}>
                <dt>{label}</dt>
                <dd>{value}</dd>
              </div>
            ))}
          </dl>
        ))}
      </div>
    </BottomSheet>
  )
}
