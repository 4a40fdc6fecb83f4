import { formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { signed } from '../figures/formats'
import type { HoldingFigures } from '../figures/holdingFigures'
import { ChangeText } from '../kpi/ChangeText'

/** How much a holding has gained; nothing where that isn't known or worth a word. */
export function GainText({ figures: { gain, gainPct, showsGain } }: { figures: HoldingFigures }) {
  const { language } = useLanguage()
  if (!showsGain || gain === null || gainPct === null) return null
  return <ChangeText change={gain}>{signed(formatPercent(gainPct, language, 1), gain)}</ChangeText>
}
