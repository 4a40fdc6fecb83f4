import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { DividendsCard } from './DividendsCard'
import { HeroCard } from './HeroCard'
import './kpi.css'
import { ReturnCard } from './ReturnCard'

/** The key figures. They are underlined while they are those of all portfolios together. */
export function KpiCluster() {
  const { overviewMode } = usePortfolio()
  return (
    <div className="kpi-cluster" data-overview={overviewMode}>
      <HeroCard />
      <ReturnCard />
      <DividendsCard />
    </div>
  )
}
