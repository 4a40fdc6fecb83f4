import { Plus } from 'lucide-react'
import { type KeyboardEvent, useEffect, useRef } from 'react'
import { useTexts } from '../../state/language/useTexts'
import { MAX_PORTFOLIOS } from '../../state/portfolio/collection'
import { PortalDropdown } from '../../ui/dropdown/PortalDropdown'
import { usePortalDropdown } from '../../ui/dropdown/usePortalDropdown'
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
  const { triggerRef, dropdownRef, isOpen, mounted, closing, toggle, close, pos } = usePortalDropdown()
  const needsFocus = useRef(false)
  const items = () => [...(dropdownRef.current?.querySelectorAll<HTMLElement>('[role="menuitem"]') ?? [])]
  useEffect(() => {
    if (!isOpen || !pos || !needsFocus.current) return
    needsFocus.current = false
    items()[0]?.focus({ preventScroll: true })
  })

  const onKeyDown = (event: KeyboardEvent) => {
    const all = items()
    const step = { ArrowDown: 1, ArrowUp: -1 }[event.key]
    if (step) {
      const place = all.indexOf(document.activeElement as HTMLElement)
      all[(place + step + all.length) % all.length]?.focus()
    } else if (event.key === 'Escape') {
      close()
      triggerRef.current?.focus()
    } else return
    event.preventDefault()
  }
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
        onClick={() => {
          if (!canManage) return
          needsFocus.current = !isOpen
          toggle()
        }}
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
          <div role="menu" aria-label={text.add} onKeyDown={onKeyDown}>
            <button
              type="button"
              role="menuitem"
              className="action-menu__item"
              onClick={() => choose('duplicate')}
            >
              {text.duplicate(activeName)}
            </button>
            <button
              type="button"
              role="menuitem"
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
