import { CalendarDays, ChartLine, Receipt } from 'lucide-react'
import type { ReactNode } from 'react'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import type { Holding } from '../../state/portfolio/types'
import { UnavailableState } from '../../ui/unavailable/UnavailableState'
import { DividendCalendarPanel, FeeAnalysisPanel, ProjectionsPanel } from './analysisPanels'
import { Section } from './Section'
import { TEXTS } from './texts'
import type { useSections } from './useSections'

/** The operators can switch a panel off for a while, and say why. */
function Switchable({ feature, title, children }: { feature: string; title: string; children: ReactNode }) {
  const { hasFeature, isFeatureDisabled } = useAuth()
  const off = isFeatureDisabled(feature)
  if (off) {
    return (
      <UnavailableState title={title} messageEn={off.message_en} messageFr={off.message_fr} eta={off.eta} />
    )
  }
  return hasFeature(feature) && children
}

interface AnalyticsProps {
  holdings: readonly Holding[]
  sections: ReturnType<typeof useSections>
}

/** What the holdings may become, bring in and cost. */
export function Analytics({ holdings, sections }: AnalyticsProps) {
  const text = useTexts(TEXTS)
  return (
    <>
      <Section
        name="projections"
        sections={sections}
        icon={<ChartLine size={18} aria-hidden />}
        label={text.projections}
        heightPx={420}
      >
        <ProjectionsPanel />
      </Section>
      <Switchable feature="dividend_calendar" title={text.dividendCalendar}>
        {holdings.some(({ tickerData }) => (tickerData.dividendYield ?? 0) > 0) && (
          <Section
            name="dividendCalendar"
            sections={sections}
            icon={<CalendarDays size={18} aria-hidden />}
            label={text.dividendIncome}
            heightPx={420}
          >
            <DividendCalendarPanel />
          </Section>
        )}
      </Switchable>
      <Switchable feature="fee_analysis" title={text.fundFees}>
        <Section
          name="feeAnalysis"
          sections={sections}
          icon={<Receipt size={18} aria-hidden />}
          label={text.feeAnalysis}
          heightPx={420}
        >
          <FeeAnalysisPanel />
        </Section>
      </Switchable>
    </>
  )
}
