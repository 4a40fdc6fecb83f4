import { Layers } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { track } from '../../services/analytics/track'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { bringIntoView } from '../table/bringIntoView'
import { useHoldingsTable } from '../table/tableStore'
import type { NewPortfolioKind } from './AddPortfolioMenu'
import './bar.css'
import { copyName } from './copyName'
import { PortfolioTabs } from './PortfolioTabs'
import { TEXTS } from './texts'
import { UndoRegion } from './UndoRegion'
import type { RemovedItem } from './undoToasts'

/** Shows the button that ends the view of all portfolios. */
function pointAt(button: HTMLElement) {
  bringIntoView(button)
  button.classList.remove('overview-toggle--pulse')
  // Reading the layout in between makes the browser start the animation again.
  button.getBoundingClientRect()
  button.classList.add('overview-toggle--pulse')
  button.focus({ preventScroll: true })
}

/** Which portfolio shows, and what can be done with portfolios. */
export function PortfolioBar() {
  const text = useTexts(TEXTS)
  const { hasFeature } = useAuth()
  const portfolio = usePortfolio()
  const { portfolios, activePortfolioId, overviewMode, setOverviewMode, overviewPortfolioCount } = portfolio
  const table = useHoldingsTable()
  const { undo } = table
  useEffect(() => {
    undo.resumeSoon()
    return undo.pause
  }, [undo])
  const toggleRef = useRef<HTMLButtonElement>(null)
  useEffect(
    () =>
      onWindowEvent('talvo:overview-nudge', () => {
        if (toggleRef.current) pointAt(toggleRef.current)
      }),
    [],
  )
  const active = portfolios.find(({ id }) => id === activePortfolioId)

  const create = (kind: NewPortfolioKind) => {
    if (kind === 'duplicate' && !active) return null
    const name =
      kind === 'duplicate' && active
        ? copyName(active.name, text.copySuffix)
        : text.numbered(portfolios.length + 1)
    const id =
      kind === 'duplicate'
        ? portfolio.duplicatePortfolio(activePortfolioId, name)
        : portfolio.createPortfolio(name)
    return id ? { id, name } : null
  }
  const remove = (id: string) => {
    const removed = portfolios.find((candidate) => candidate.id === id)
    if (!removed) return
    portfolio.softDeletePortfolio(id)
    track('portfolio_removed')
    undo.show({ kind: 'portfolio', id, name: removed.name })
  }
  const callBack = ({ kind, id }: RemovedItem) => {
    if (kind === 'portfolio') return portfolio.restorePortfolio(id)
    portfolio.restoreHolding(id)
    table.patch({ returned: id })
  }
  return (
    <div className="portfolio-bar">
      <PortfolioTabs
        portfolios={portfolios}
        activeId={activePortfolioId}
        isOverview={overviewMode}
        canManage={hasFeature('multi_portfolio')}
        onSelect={(id) => {
          setOverviewMode(false)
          portfolio.setActivePortfolio(id)
        }}
        onCreate={create}
        onRename={portfolio.renamePortfolio}
        onDelete={remove}
        onReorder={portfolio.reorderPortfolio}
      />
      {portfolios.length > 1 && (
        <>
          <button
            ref={toggleRef}
            type="button"
            className="overview-toggle"
            title={text.overviewTip}
            aria-pressed={overviewMode}
            onClick={() => {
              table.cancelEdit()
              setOverviewMode(!overviewMode)
            }}
          >
            <Layers size={16} aria-hidden />
            {text.overview}
          </button>
          <p className="portfolio-bar__mode" data-ph-mask="words" aria-live="polite">
            {overviewMode ? text.combined(overviewPortfolioCount) : text.active + (active?.name ?? '')}
          </p>
        </>
      )}
      <UndoRegion toasts={undo} onUndo={callBack} />
    </div>
  )
}
