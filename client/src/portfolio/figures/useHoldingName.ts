import { useLanguage } from '../../state/language/LanguageProvider'
import { isCashHolding } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'

/** What a holding is called on the screen: the ticker of cash is of our own making. */
export function useHoldingName(holding: Holding): string {
  const { t } = useLanguage('securities')
  return isCashHolding(holding) ? t('sector.Cash') : holding.tickerData.ticker
}
