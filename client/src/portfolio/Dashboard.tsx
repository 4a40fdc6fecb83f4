import { BriefcaseBusiness, ChartPie, Layers2 } from 'lucide-react'
import { BrandLogo } from '../blocks/brand/BrandLogo'
import { LazySection } from '../blocks/errorBoundary/LazySection'
import { Greeting } from '../blocks/greeting/Greeting'
import { usePageTitle } from '../blocks/headTags/usePageTitle'
import { APP_PATH } from '../data/paths'
import { useIsPastFirstFrame } from '../lib/afterFirstFrame'
import { track } from '../services/analytics/track'
import { sendWindowEvent } from '../services/windowEvents'
import { useAuth } from '../state/auth/authContext'
import { useLanguage } from '../state/language/LanguageProvider'
import { useTexts } from '../state/language/useTexts'
import { usePortfolio } from '../state/portfolio/portfolioContext'
import { usePullToRefresh } from '../ui/gestures/usePullToRefresh'
import { AddHoldingForm } from './addHolding/AddHoldingForm'
import { overlapOf } from './figures/groupings'
import { KpiCluster } from './kpi/KpiCluster'
import { AiAssistant, AllocationPanel } from './page/analysisPanels'
import { Analytics } from './page/Analytics'
import { AwaitedPortfolio, SilentCloud } from './page/AwaitedPortfolio'
import './page/dashboard.css'
import { OverlapPanel } from './page/OverlapPanel'
import { PullIndicator } from '../ui/gestures/PullIndicator'
import { Section } from './page/Section'
import { SideColumn } from './page/SideColumn'
import { TEXTS } from './page/texts'
import { useCloudAnswer } from './page/useCloudAnswer'
import { useRateNotice } from './page/useRateNotice'
import { useSections } from './page/useSections'
import { HoldingsPanel } from './panel/HoldingsPanel'

function PageHeader() {
  const { t } = useLanguage('portfolio')
  return (
    <header className="dashboard__header">
      <BrandLogo variant="icon" size={56} animationId="dashboard-icon" />
      <div>
        <Greeting />
        <h1>{t('app.title')}</h1>
        <p className="dashboard__subtitle">{t('app.subtitle')}</p>
      </div>
    </header>
  )
}

/** All portfolios together take no new holding: anyone who tries to add one is shown how to leave that view. */
function AddHolding() {
  const text = useTexts(TEXTS)
  const { overviewMode } = usePortfolio()
  return (
    <div className="dashboard__add" data-blocked={overviewMode}>
      <div inert={overviewMode}>
        <AddHoldingForm />
      </div>
      {overviewMode && (
        <button
          type="button"
          aria-label={text.addingBlocked}
          onClick={() => {
            track('overview_blocked_interaction', { control: 'add_holding' })
            sendWindowEvent('talvo:overview-nudge')
          }}
        />
      )}
    </div>
  )
}

const PAGE_TITLE = { en: 'Portfolio', fr: 'Portefeuille' }

/** The portfolio: what it is worth, and what it is made of. */
export function Dashboard() {
  const { t } = useLanguage('portfolio')
  const text = useTexts(TEXTS)
  const { displayHoldings, isRefreshing, refreshAll, overviewMode } = usePortfolio()
  const { hasFeature } = useAuth()
  const sections = useSections()
  const { handlers, ...pull } = usePullToRefresh({
    onRefresh: refreshAll,
    disabled: isRefreshing || overviewMode,
  })
  useRateNotice()
  usePageTitle(PAGE_TITLE, APP_PATH)
  const hasAllParts = useIsPastFirstFrame()
  const hasHoldings = displayHoldings.length > 0
  // Anyone who added their holdings again now would have them twice.
  const cloudAnswer = useCloudAnswer()
  const isAwaited = cloudAnswer === 'awaited'
  const overlaps = overlapOf(displayHoldings)
  const isSideOpen =
    !sections.isCollapsed('allocation') || (overlaps.length > 0 && !sections.isCollapsed('overlap'))
  return (
    <div className="dashboard" {...handlers}>
      <PullIndicator {...pull} />
      <PageHeader />
      {hasHoldings && <KpiCluster />}
      {isAwaited && <AwaitedPortfolio />}
      {cloudAnswer === 'missing' && <SilentCloud />}
      <div
        className="dashboard__columns"
        data-side={!hasHoldings ? 'none' : isSideOpen ? 'wide' : 'narrow'}
        hidden={isAwaited}
      >
        <div className="dashboard__main">
          <AddHolding />
          <Section
            name="holdingsList"
            sections={sections}
            icon={<BriefcaseBusiness size={18} aria-hidden />}
            label={text.yourPortfolio}
          >
            <HoldingsPanel />
          </Section>
        </div>
        {hasHoldings && (
          <SideColumn>
            <Section
              name="allocation"
              sections={sections}
              icon={<ChartPie size={18} aria-hidden />}
              label={text.allocation}
              heightPx={420}
            >
              <AllocationPanel />
            </Section>
            {overlaps.length > 0 && (
              <Section
                name="overlap"
                sections={sections}
                icon={<Layers2 size={18} aria-hidden />}
                label={t('info.overlap')}
              >
                <OverlapPanel overlaps={overlaps} />
              </Section>
            )}
          </SideColumn>
        )}
      </div>
      {hasHoldings && hasAllParts && <Analytics holdings={displayHoldings} sections={sections} />}
      {hasFeature('ai_assistant') && hasAllParts && (
        <LazySection heightPx={0}>
          <AiAssistant />
        </LazySection>
      )}
    </div>
  )
}
