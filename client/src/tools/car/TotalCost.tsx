import { formatCurrency, formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTheme } from '../../state/theme/ThemeProvider'
import '../../ui/surface/surface.css'
import { MainFigure } from '../kit/results/Figures'
import { ProportionBar } from '../kit/results/ProportionBar'
import { largestRemainderPercents, segmentShareText } from '../kit/results/shares'
import './car.css'
import { costColor, ENERGY_NAMES } from './costLook'
import { type CarFigures, COST_KEYS, type CostKey } from './figures'
import type { CarValues } from './form'
import { RESULT_TEXTS } from './resultTexts'

interface TotalCostProps {
  figures: CarFigures
  energyType: CarValues['energyType']
  /** The cost that is highlighted while the pointer is on no part of the bar. */
  marked: CostKey | null
  onActive: (key: string | null) => void
}

/** All costs of a month together, their share of the income, and their parts. */
export function TotalCost({ figures, energyType, marked, onActive }: TotalCostProps) {
  const { language, t } = useLanguage('car')
  const text = RESULT_TEXTS[language]
  const { theme } = useTheme()
  const { costs, totalCost, totalShare, paymentShare } = figures
  const shares = largestRemainderPercents(COST_KEYS.map((key) => ({ key, value: costs[key] })))
  if (shares.length === 0) return null
  const percent = (share: number) => formatPercent(share, language, 1)
  const segments = shares.map((share) => {
    const key = share.key as CostKey
    return {
      key,
      value: share.value,
      label: key === 'fuel' ? t(ENERGY_NAMES[energyType]) : text[key],
      color: costColor(key, theme),
      valueText: formatCurrency(share.value, language),
      shareText: segmentShareText(share, language),
    }
  })
  return (
    <div className="surface-flat car-total">
      <MainFigure
        label={
          totalShare === null ? text.total : `${text.total} · ${percent(totalShare)} ${t('car.ofNetIncome')}`
        }
        tip={paymentShare !== null && t('car.paymentShareTip', { pct: percent(paymentShare) })}
        value={formatCurrency(totalCost, language)}
        color="var(--accent-blue)"
      />
      {segments.length > 1 && (
        <ProportionBar
          segments={segments}
          showValues={false}
          highlightKey={marked}
          onActiveChange={onActive}
          ariaLabel={t('car.tcoShareAria', {
            list: segments.map(({ label, shareText }) => `${label} ${shareText}`).join(', '),
          })}
        />
      )}
    </div>
  )
}
