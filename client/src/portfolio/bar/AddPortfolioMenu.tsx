import { Plus } from 'lucide-react'
import { useTexts } from '../../state/language/useTexts'
import { MAX_PORTFOLIOS } from '../../state/portfolio/collection'
import '../../ui/actionMenu/actionMenu.css'
import { PortalDropdown } from '../../ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../ui/dropdown/usePortalDropdown'
import './bar.css'
import { TEXTS } from './texts'

export type NewPortfolioKind = 'duplicate' | 'blank'

interface AddPortfolioMenuProps {
  activeName: string
  isFull: boolean
  canManage: boolean
  onChoose: (kind: NewPortfolioKind) => void
}

export function AddPortfolioMenu({ activeName, isFull, canManage, onChoose }: AddPortfolioMenuProps) {
  const text = useTexts(TEXTS)
  const menu = usePortalDropdown()
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = menu
  const choose = (kind: NewPortfolioKind) => {
    close()
    onChoose(kind)
  }
  return (
    <>
      <button
        ref={triggerRef}
        type="button"
        className="portfolio-add"
        title={isFull && canManage ? text.full(MAX_PORTFOLIOS) : text.newPortfolio}
        aria-label={text.newPortfolio}
        aria-haspopup="menu"
        aria-expanded={isOpen}
        disabled={isFull && canManage}
        onKeyDown={canManage ? menu.onButtonKey : undefined}
        onClick={canManage ? toggle : undefined}
      >
        <Plus size={18} aria-hidden />
      </button>
      {mounted && (
        <PortalDropdown
          pos={pos}
          dropdownRef={dropdownRef}
          closing={closing}
          align="left"
          style={{ minWidth: 200 }}
        >
          <div role="menu" aria-label={text.add}>
            <button
              type="button"
              role="menuitem"
              tabIndex={-1}
              className="action-menu__item"
              data-ph-mask="words"
              onClick={() => choose('duplicate')}
            >
              {text.duplicate(activeName)}
            </button>
            <button
              type="button"
              role="menuitem"
              tabIndex={-1}
              className="action-menu__item"
              onClick={() => choose('blank')}
            >
              {text.blank}
            </button>
          </div>
        </PortalDropdown>
      )}
    </>
  )
}
