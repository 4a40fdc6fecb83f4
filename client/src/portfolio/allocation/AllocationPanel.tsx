import { ChartPie } from 'lucide-react'
import { useId, useState } from 'react'
import { FxUnpricedNote } from '../../blocks/fxNote/FxUnpricedNote'
import { type AllocationView, showsInClassesOnly } from '../../engines/allocation/allocation'
import { useLanguage } from '../../state/language/LanguageProvider'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { AnimatedTabPanel } from '../../ui/panes/AnimatedTabPanel'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import { useHoldingTotals } from '../figures/useHoldingTotals'
import { ChartSection } from '../page/ChartSection'
import './allocation.css'
import { AllocationRing } from './AllocationRing'
import { SliceList } from './SliceList'
import { TEXTS } from './texts'
import { useSlices } from './useSlices'

const VIEWS = ['sector', 'country', 'assetClass'] as const

function Breakdown({ view }: { view: AllocationView }) {
  const { t, language } = useLanguage('portfolio')
  const text = TEXTS[language]
  const { displayHoldings } = usePortfolio()
  const { totalValueCad, unpricedCodes } = useHoldingTotals()
  const slices = useSlices(displayHoldings, view)
  if (slices.length === 0) {
    // Bonds and the like have no sector.
    const hasNoSector = view === 'sector' && totalValueCad > 0
    const why = totalValueCad > 0 ? text.noCountries : text.noValue
    return (
      <div className="allocation">
        <div className="allocation__empty">
          <h3>{hasNoSector ? text.noSectorsTitle : text.noValueTitle}</h3>
          <p>{hasNoSector ? text.noSectors : why}</p>
        </div>
        <FxUnpricedNote codes={unpricedCodes} variant="block" />
      </div>
    )
  }
  const hasMoreClasses = displayHoldings.some(({ tickerData }) => showsInClassesOnly(tickerData))
  // A broker's file doesn't tell what its securities are, unlike the market's prices.
  const isOnlyInFile = displayHoldings.some(
    ({ tickerData: { sector, country, instrumentType } }) =>
      sector === 'Unknown' && country === 'Canada' && !instrumentType,
  )
  return (
    <div className="allocation">
      <AllocationRing name={`${text.title} — ${t(`allocation.tab.${view}`)}`} slices={slices} view={view} />
      <div className="allocation__words">
        <SliceList slices={slices} />
        {view === 'sector' && hasMoreClasses && <p className="allocation__note">{text.equityNote}</p>}
        {view !== 'sector' && isOnlyInFile && <p className="allocation__note">{text.onlyInFileNote}</p>}
        <FxUnpricedNote codes={unpricedCodes} variant="block" />
      </div>
    </div>
  )
}

/** What the holdings are made of, by sector, country and kind. */
export function AllocationPanel() {
  const { t, language } = useLanguage('portfolio')
  const text = TEXTS[language]
  const { displayHoldings } = usePortfolio()
  const [view, setView] = useState<AllocationView>('sector')
  const id = useId()
  if (displayHoldings.length === 0) return null
  return (
    <ChartSection
      title={text.title}
      icon={
        <GlossaryTip fieldKey={`allocation.tab.${view}`}>
          <ChartPie size={20} aria-hidden />
        </GlossaryTip>
      }
      headerRight={
        <TabSelector
          options={VIEWS.map((key) => ({ key, label: t(`allocation.tab.${key}`) }))}
          value={view}
          onChange={setView}
          ariaLabel={text.tabs}
          controls={id}
          idBase={id}
        />
      }
    >
      <AnimatedTabPanel value={view} panelId={id} ariaLabelledby={`${id}-${view}`}>
        <Breakdown view={view} />
      </AnimatedTabPanel>
    </ChartSection>
  )
}
