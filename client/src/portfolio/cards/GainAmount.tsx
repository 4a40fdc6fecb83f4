import { formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { signed } from '../figures/formats'
import type { HoldingFigures } from '../figures/holdingFigures'
import { ChangeText } from '../kpi/ChangeText'

/** A gain in money, and as a share of what was paid. */
export function GainAmount({
  figures,
  money,
}: {
  figures: HoldingFigures
  money: (amount: number) => string
}) {
  const { language } = useLanguage()
  const { gain, gainPct } = figures
  if (gain === null || gainPct === null) return null
  return (
    <ChangeText change={gain}>
      {signed(money(gain), gain)} ({signed(formatPercent(gainPct, language, 1), gainPct, 1)})
    </ChangeText>
  )
}
