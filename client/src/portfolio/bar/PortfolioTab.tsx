import { Pencil, X } from 'lucide-react'
import type { ComponentProps, MouseEvent } from 'react'
import { useTexts } from '../../state/language/useTexts'
import type { PortfolioSummary } from '../../state/portfolio/types'
import './bar.css'
import { TEXTS } from './texts'

interface PortfolioTabProps {
  portfolio: PortfolioSummary
  isActive: boolean
  isDragged: boolean
  /** Shows the number of holdings, which tells portfolios of the same name apart. */
  showsCount: boolean
  canManage: boolean
  mayRemove: boolean
  itemRef: (element: HTMLElement | null) => void
  /** Properties of the tab itself; its buttons stand beside it. */
  tab: ComponentProps<'button'>
  onRename: () => void
  onDelete: (event: MouseEvent) => void
}

/** One portfolio in the row, with its buttons while it is open. */
export function PortfolioTab(props: PortfolioTabProps) {
  const { portfolio, isActive, showsCount, canManage, mayRemove, onRename, onDelete } = props
  const text = useTexts(TEXTS)
  const { name } = portfolio
  const count = text.holdings(portfolio.holdingsCount)
  return (
    <div
      ref={props.itemRef}
      className="portfolio-tab"
      data-active={isActive}
      data-dragging={props.isDragged}
      onMouseDown={(event) => {
        if (event.button === 1) event.preventDefault()
      }}
      onAuxClick={(event) => {
        if (event.button === 1 && mayRemove) onDelete(event)
      }}
    >
      <button
        {...props.tab}
        type="button"
        role="tab"
        aria-selected={isActive}
        aria-label={showsCount ? `${name}, ${count}` : undefined}
        title={showsCount ? `${name} — ${count}` : undefined}
      >
        <span className="portfolio-tab__name" data-ph-mask="words">
          {name}
        </span>
        {showsCount && <small>{count}</small>}
      </button>
      {isActive && canManage && (
        <button
          type="button"
          className="portfolio-tab__action"
          tabIndex={-1}
          title={text.rename}
          aria-label={`${text.rename} ${name}`}
          onClick={onRename}
        >
          <Pencil size={13} aria-hidden />
        </button>
      )}
      {isActive && mayRemove && (
        <button
          type="button"
          className="portfolio-tab__action"
          tabIndex={-1}
          title={text.remove}
          aria-label={`${text.remove} ${name}`}
          onClick={onDelete}
        >
          <X size={14} aria-hidden />
        </button>
      )}
    </div>
  )
}
