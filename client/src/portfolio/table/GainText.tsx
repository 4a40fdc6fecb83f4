import { formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { signed } from '../figures/formats'
import type { HoldingFigures } from '../figures/holdingFigures'
import { ChangeText } from '../kpi/ChangeText'

/** How much a holding has gained; nothing if that is unknown or too little to show. */
export function GainText({ figures: { gainPct, showsGain } }: { figures: HoldingFigures }) {
  const { language } = useLanguage()
  if (!showsGain || gainPct === null) return null
  return (
    <ChangeText change={gainPct} decimals={1}>
      {signed(formatPercent(gainPct, language, 1), gainPct, 1)}
    </ChangeText>
  )
}
