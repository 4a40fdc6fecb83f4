import { STRATEGY_EXPLAINERS } from '../../engines/retirement/drawdown/strategies'
import type { DrawdownStrategy } from '../../engines/retirement/drawdown/types'
import { bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'
import { renderTooltipCard } from '../kit/renderTooltipCard'

const TEXTS = bilingual({
  effect: { en: 'Effect:', fr: 'Effet\u00a0:' },
  tradeOff: { en: 'Trade-off:', fr: 'Compromis\u00a0:' },
})

export function strategyTooltip(strategy: DrawdownStrategy, language: Language) {
  const { punchline, effect, tradeOff } = STRATEGY_EXPLAINERS[strategy][language]
  const text = TEXTS[language]
  return renderTooltipCard({
    punchline,
    rows: [
      { label: text.effect, text: effect },
      { label: text.tradeOff, text: tradeOff },
    ],
  })
}
