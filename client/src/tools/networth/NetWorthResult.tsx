import { formatCurrency, formatPercent, rounded } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import { cursorFill } from '../../ui/chart/theme'
import { StepLabel } from '../../ui/panes/StepLabel'
import type { FormValues } from '../kit/form/fields'
import { Figures, MainFigure } from '../kit/results/Figures'
import { Breakdown } from './Breakdown'
import { netWorthOf } from './calculation'
import type { NET_WORTH_FORM } from './form'
import './netWorth.css'
import { partsOf } from './sides'
import { TEXTS } from './texts'

export function NetWorthResult({ values }: { values: FormValues<typeof NET_WORTH_FORM> }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { theme } = useTheme()
  const owned = partsOf('assets', values, language, theme)
  const owed = partsOf('debts', values, language, theme)
  const amountsOf = (parts: typeof owned) => parts.map(({ value }) => value)
  const { assets, debts, net, debtRatioPct } = netWorthOf(amountsOf(owned), amountsOf(owed))
  const money = (amount: number) => formatCurrency(amount, language)
  return (
    <>
      <StepLabel num="03" title={text.netWorthStep} caption={text.netWorthCaption} />
      <MainFigure
        label={text.netWorth}
        value={money(net)}
        color={rounded(net, 0) < 0 ? 'var(--accent-pink)' : 'var(--accent-green)'}
      />
      <Figures
        figures={[
          { label: text.totalAssets, value: money(assets), color: 'var(--accent-blue)' },
          {
            label: text.totalDebts,
            value: money(debts),
            color: debts > 0 ? 'var(--accent-pink)' : undefined,
          },
          ...(debtRatioPct === null
            ? []
            : [{ label: text.ratio, value: formatPercent(debtRatioPct, language, 1), muted: true }]),
        ]}
      />
      {debtRatioPct !== null && (
        <div className="net-worth-ratio">
          <span>{text.ratio}</span>
          <div style={{ background: cursorFill(theme) }}>
            <span style={{ width: `${Math.min(100, debtRatioPct)}%` }} />
          </div>
        </div>
      )}
      <Breakdown title={text.assetsBreakdown} chartLabel={text.assetsChart} parts={owned} />
      <Breakdown title={text.debtsBreakdown} chartLabel={text.debtsChart} parts={owed} />
    </>
  )
}
