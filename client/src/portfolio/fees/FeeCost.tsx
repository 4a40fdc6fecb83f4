import { type ReactNode, useMemo } from 'react'
import { FxUnpricedNote } from '../../blocks/fxNote/FxUnpricedNote'
import { DEFAULT_RETURN_PCT } from '../../data/calculatorDefaults'
import { type FeeSummary, projectFeeDrag } from '../../engines/fundFees'
import { formatCurrency, formatPercent } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { MetricCard } from '../../ui/metricCard/MetricCard'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { FeeDragChart } from './FeeDragChart'
import './fees.css'
import { LivePercentInput } from './LivePercentInput'
import { TEXTS } from './texts'
import { MOST_RETURN, readTypedPercent } from './typedPercent'

/** The yearly return that all calculators share: a change here changes it there too. */
function AssumedReturn() {
  const { sharedReturnRate, setSharedReturnRate } = useSharedProfile()
  const text = useTexts(TEXTS)
  const isGiven = Number.isFinite(Number.parseFloat(sharedReturnRate))
  return (
    <div className="fees__return">
      <span>
        {text.assumedReturn} <InfoTip text={text.assumedReturnTip} />
      </span>
      <LivePercentInput
        value={isGiven ? sharedReturnRate : String(DEFAULT_RETURN_PCT)}
        onType={(typed) => setSharedReturnRate(String(readTypedPercent(typed, MOST_RETURN) ?? ''))}
        max={MOST_RETURN}
        step={0.5}
        ariaLabel={`${text.assumedReturn} (%)`}
      />
      <span>{isGiven ? text.fromProfile : text.byDefault}</span>
    </div>
  )
}

interface FeeCostProps {
  summary: FeeSummary
  years: number
  unpricedCodes: readonly string[]
  /** A remark on the figures. */
  children: ReactNode
}

/** What the fees come to, in a year and over many. */
export function FeeCost({ summary, years, unpricedCodes, children }: FeeCostProps) {
  const { totalValue, blendedMerPct, annualFee } = summary
  const { sharedReturnRate } = useSharedProfile()
  const { language } = useLanguage()
  const text = useTexts(TEXTS)
  const returnPct = parseNumberOr(sharedReturnRate, DEFAULT_RETURN_PCT)
  const { dragTotal, series } = useMemo(
    () => projectFeeDrag(totalValue, blendedMerPct, returnPct, years),
    [totalValue, blendedMerPct, returnPct, years],
  )
  const money = (amount: number) => formatCurrency(amount, language, { abs: true })
  return (
    <>
      <div className="fees__figures">
        <MetricCard
          size="supporting"
          label={text.averageMer}
          value={formatPercent(blendedMerPct, language)}
        />
        <MetricCard
          size="supporting"
          label={text.annualFees}
          value={money(annualFee)}
          unit={text.perYear}
          color="var(--accent-danger)"
        />
        <MetricCard
          size="supporting"
          label={text.feeCostOver(years)}
          value={money(dragTotal)}
          color="var(--accent-danger)"
        />
      </div>
      {children}
      <FxUnpricedNote codes={unpricedCodes} variant="block" />
      <AssumedReturn />
      <FeeDragChart series={series} />
    </>
  )
}
