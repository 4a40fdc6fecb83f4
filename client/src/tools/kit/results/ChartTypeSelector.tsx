import { bilingual } from '../../../lib/bilingual'
import { useTexts } from '../../../state/language/useTexts'
import { type TabOption, TabSelector } from '../../../ui/tabs/TabSelector'

const TEXTS = bilingual({ chartType: { en: 'Chart type', fr: 'Type de graphique' } })

interface ChartTypeSelectorProps<K extends string> {
  value: K
  onChange: (view: K) => void
  /** The result of `barsAreasOptions` or `barsPieOptions`. */
  options: readonly TabOption<K>[]
}

export const ChartTypeSelector = <K extends string>(props: ChartTypeSelectorProps<K>) => (
  <TabSelector size="sm" ariaLabel={useTexts(TEXTS).chartType} {...props} />
)
