import { useEffect, useRef } from 'react'
import { useStore } from '../../lib/store'
import { onDemand } from '../../lib/onDemand'
import { LazySection } from '../../blocks/errorBoundary/LazySection'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { csvImport, showImport } from './importStore'

const ImportQuestion = onDemand(async () => (await import('./ImportQuestion')).ImportQuestion)
const ImportResult = onDemand(async () => (await import('./ImportResult')).ImportResult)
const WaitlistForm = onDemand(async () => (await import('./WaitlistForm')).WaitlistForm)

/** What an import asks or tells, above the portfolio that it is about. */
export function ImportPanels() {
  const { activePortfolioId, holdings, overviewMode } = usePortfolio()
  const { portfolioId, question, result, unknownFile } = useStore(csvImport)

  // After everything was removed, the result of the last import is of no use any more.
  const count = holdings.length
  const before = useRef({ activePortfolioId, count })
  useEffect(() => {
    const isEmptied = before.current.activePortfolioId === activePortfolioId && before.current.count > 0
    before.current = { activePortfolioId, count }
    const { running, unknownFile: stays } = csvImport.get()
    if (isEmptied && count === 0 && !running) {
      showImport({ portfolioId: activePortfolioId, unknownFile: stays })
    }
  }, [activePortfolioId, count])

  if ((portfolioId ?? activePortfolioId) !== activePortfolioId || overviewMode) return null
  if (!question && !result && !unknownFile) return null
  return (
    <LazySection heightPx={120}>
      {question && <ImportQuestion file={question} />}
      {result && <ImportResult result={result} holdings={holdings} />}
      {unknownFile && <WaitlistForm file={unknownFile} />}
    </LazySection>
  )
}
