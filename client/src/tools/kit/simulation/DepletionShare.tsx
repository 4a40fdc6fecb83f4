import { type RetirementMonteCarloResult, successPercent } from '../../../engines/retirement/monteCarlo'
import { bilingual } from '../../../lib/bilingual'
import { formatPercent } from '../../../lib/format'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { SteadyPlace } from '../layout/SteadyPlace'

const TEXTS = bilingual({
  share: {
    en: (percent: string) => `in ${percent} of scenarios`,
    fr: (percent: string) => `dans ${percent} des scénarios`,
  },
})

/**
 * How often the money runs out, to be shown below the median age at which it does; nothing if it never does. Without
 * this, many read that age as the one of most scenarios.
 */
export function DepletionShare({ outcome }: { outcome: RetirementMonteCarloResult }) {
  const { language } = useLanguage()
  return (
    <SteadyPlace isFilled={outcome.medianDepletionAge !== null}>
      {TEXTS[language].share(formatPercent(100 - successPercent(outcome), language, 0))}
    </SteadyPlace>
  )
}
