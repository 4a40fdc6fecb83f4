import { RotateCcw } from 'lucide-react'
import { memo } from 'react'
import { formatPercent, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { isCashTicker } from '../../state/portfolio/cashTicker'
import { passFocusOn } from '../../ui/overlay/focus'
import './fees.css'
import { LivePercentInput } from './LivePercentInput'
import { TEXTS } from './texts'
import { MOST_MER, readTypedPercent } from './typedPercent'

interface MerCellProps {
  ticker: string
  /** What the person calls it. */
  label: string
  merPct: number | null
  isOverridden: boolean
  onMer?: (ticker: string, merPct: number | null) => void
}

/** A component of its own, so that new prices don't draw it again: hundreds of fields take time. */
const MerCell = memo(function MerCell({ ticker, label, merPct, isOverridden, onMer }: MerCellProps) {
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  if (!onMer) return <td>{merPct === null ? MISSING : formatPercent(merPct, language)}</td>
  return (
    <td>
      <div className="fund-fees__mer">
        {isOverridden && (
          <button
            type="button"
            className="fund-fees__reset"
            title={text.overridden}
            aria-label={text.reset(label)}
            onClick={() => {
              passFocusOn()
              onMer(ticker, null)
            }}
          >
            <RotateCcw size={14} aria-hidden />
          </button>
        )}
        <LivePercentInput
          value={merPct === null ? '' : String(merPct)}
          onType={(typed) => onMer(ticker, readTypedPercent(typed, MOST_MER))}
          max={MOST_MER}
          step={0.01}
          ariaLabel={text.merOf(label)}
        />
      </div>
    </td>
  )
})

interface FundTableRowProps extends MerCellProps {
  /** The name of the security. */
  name: string
  /** Amounts, already formatted. */
  value: string
  fee: string
  isSignificant: boolean
}

export const FundTableRow = memo(function FundTableRow(props: FundTableRowProps) {
  const { name, value, fee, isSignificant, ...mer } = props
  return (
    <tr>
      <th scope="row">
        <span className="fund-fees__ticker" translate={isCashTicker(mer.ticker) ? undefined : 'no'}>
          {mer.label}
        </span>
        {name !== mer.ticker && !isCashTicker(mer.ticker) && <span className="fund-fees__name">{name}</span>}
      </th>
      <td data-ph-mask="">{value}</td>
      <MerCell {...mer} />
      <td data-ph-mask="" data-significant={isSignificant}>
        {fee}
      </td>
    </tr>
  )
})
