import type { Language } from '../../lib/language'
import { renderTooltipCard } from '../kit/renderTooltipCard'
import { NET_SPENDING_TEXTS } from './texts'

export function netSpendingTip(language: Language) {
  const text = NET_SPENDING_TEXTS[language]
  return renderTooltipCard({
    punchline: text.punchline,
    rows: [
      { label: text.measures, text: text.measuresText },
      { label: text.higher, text: text.higherText },
      { label: text.lower, text: text.lowerText },
    ],
  })
}
