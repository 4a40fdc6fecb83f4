import { formatCurrency } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { twoSeriesColors } from '../../ui/chart/theme'
import { TabSelector } from '../../ui/tabs/TabSelector'
import '../kit/layout/layout.css'
import { plotOnDemand } from '../kit/results/plotOnDemand'
import { ProportionBar } from '../kit/results/ProportionBar'
import { toBreakdownSegments } from '../kit/results/shares'
import { type BreakdownView, barsPieOptions } from '../kit/results/useBreakdownView'
import type { MortgageResult } from './calculation'
import { RESULT_TEXTS } from './resultTexts'

const SplitPlot = plotOnDemand(async () => (await import('./SplitPlot')).SplitPlot)

interface PrincipalSplitProps {
  result: MortgageResult
  view: BreakdownView
  setView: (view: BreakdownView) => void
}

/** What of the money pays for the home, and what for borrowing. */
export function PrincipalSplit({ result, view, setView }: PrincipalSplitProps) {
  const { language } = useLanguage()
  const text = RESULT_TEXTS[language]
  const { theme } = useTheme()
  const [first, second] = twoSeriesColors(theme)
  const money = (amount: number) => formatCurrency(amount, language)
  const heading = text.split(text.principal, text.interest)
  const parts = [
    { label: text.principal, value: Math.round(result.principal), color: first },
    { label: text.interest, value: Math.round(result.totalInterest), color: second },
  ]
  const segments = toBreakdownSegments(parts, money, language)
  return (
    <>
      <div className="tool-chart-head">
        <h3>{heading}</h3>
        <TabSelector
          size="sm"
          ariaLabel={text.splitView}
          value={view}
          onChange={setView}
          options={barsPieOptions(language)}
        />
      </div>
      {view === 'alt' ? (
        <ProportionBar
          segments={segments}
          ariaLabel={text.splitName(
            segments.map(({ label, shareText }) => `${label} ${shareText}`).join(', '),
          )}
        />
      ) : (
        <SplitPlot name={heading} parts={parts} />
      )}
    </>
  )
}
