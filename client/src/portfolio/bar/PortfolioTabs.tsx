import { Pencil, X } from 'lucide-react'
import {
  type KeyboardEvent,
  type PointerEvent,
  useEffect,
  useEffectEvent,
  useId,
  useRef,
  useState,
} from 'react'
import { track } from '../../services/analytics/track'
import { useTexts } from '../../state/language/useTexts'
import { MAX_PORTFOLIOS } from '../../state/portfolio/collection'
import { MAX_PORTFOLIO_NAME_LENGTH } from '../../state/portfolio/portfolioName'
import type { PortfolioSummary } from '../../state/portfolio/types'
import { useReorderDrag } from '../../ui/reorder/useReorderDrag'
import { useTabStripScroll } from '../../ui/tabs/useTabStripScroll'
import { AddPortfolioMenu, type NewPortfolioKind } from './AddPortfolioMenu'
import './bar.css'
import { swallowDoubleClick } from './swallowDoubleClick'
import { TEXTS } from './texts'

interface PortfolioTabsProps {
  portfolios: readonly PortfolioSummary[]
  activeId: string
  canManage: boolean
  onSelect: (id: string) => void
  /** Null where it was refused. */
  onCreate: (kind: NewPortfolioKind) => { id: string; name: string } | null
  onRename: (id: string, name: string) => void
  onDelete: (id: string) => void
  onReorder: (movedId: string, targetId: string, position: 'before' | 'after') => void
}

const FAR_PX = 15

const tabIn = (id: string | number, strip: Element) =>
  strip.querySelector<HTMLElement>(`[role="tab"][data-reorder-key="${CSS.escape(String(id))}"]`)

const withButtons = (id: string | number, strip: Element) =>
  tabIn(id, strip)?.closest<HTMLElement>('.portfolio-tab')

/** Keeps a sideways scroll of the tabs from turning the page's views. */
function useOwnScroll() {
  const start = useRef({ x: 0, y: 0 })
  return {
    onPointerDown: ({ clientX: x, clientY: y }: PointerEvent) => {
      start.current = { x, y }
    },
    onPointerMove: (event: PointerEvent) => {
      const dx = Math.abs(event.clientX - start.current.x)
      if (dx > FAR_PX && dx > Math.abs(event.clientY - start.current.y)) event.stopPropagation()
    },
  }
}

/** One tab for each portfolio. */
export function PortfolioTabs(props: PortfolioTabsProps) {
  const { portfolios, activeId, canManage, onSelect, onCreate, onRename, onDelete, onReorder } = props
  const text = useTexts(TEXTS)
  const activeIndex = Math.max(
    0,
    portfolios.findIndex(({ id }) => id === activeId),
  )
  const [roving, setRoving] = useState(activeIndex)
  const rovingIndex = Math.min(roving, portfolios.length - 1)
  const [renaming, setRenaming] = useState<{ id: string; draft: string } | null>(null)
  const [announcement, setAnnouncement] = useState('')
  const tabsId = useId()
  /** Once the tabs are drawn again: this one, or the open one if it has gone. */
  const focusNext = useRef<string | null>(null)
  const { stripRef, scrollActiveIntoView } = useTabStripScroll<HTMLDivElement>(activeId, withButtons)
  // A portfolio that comes back, or goes, moves the others.
  const keepInView = useEffectEvent(() => scrollActiveIntoView())
  useEffect(() => keepInView(), [portfolios.length])
  const focusTabOf = (id: string) => stripRef.current && tabIn(id, stripRef.current)?.focus()
  const ownScroll = useOwnScroll()
  const mayRemove = canManage && portfolios.length > 1
  const names = portfolios.map(({ name }) => name.trim().toLowerCase())
  const isDuplicate = (name: string) =>
    names.filter((other) => other === name.trim().toLowerCase()).length > 1

  const focusTab = (index: number) => {
    const place = (index + portfolios.length) % portfolios.length
    setRoving(place)
    focusTabOf(portfolios[place]?.id ?? '')
  }
  const focusAgain = useEffectEvent((id: string) => {
    const place = portfolios.findIndex((portfolio) => portfolio.id === id)
    focusTab(place < 0 ? activeIndex : place)
  })
  useEffect(() => {
    const id = focusNext.current
    if (!id || renaming) return
    focusNext.current = null
    const frame = requestAnimationFrame(() => focusAgain(id))
    return () => cancelAnimationFrame(frame)
  }, [portfolios, renaming])

  const move = (from: number, to: number) => {
    const moved = portfolios[from]
    const target = portfolios[to]
    if (!moved || !target || from === to) return
    onReorder(moved.id, target.id, to > from ? 'after' : 'before')
    setRoving(to)
    setAnnouncement(text.moved(moved.name, to + 1, portfolios.length))
  }
  const { dragging, itemRef, surfaceProps } = useReorderDrag({
    keys: portfolios.map(({ id }) => id),
    onReorder: move,
    axis: 'x',
    disabled: !canManage,
    mouseFromSurface: true,
    surfaceIgnore: 'input, .portfolio-tab__action',
    getScroller: () => stripRef.current ?? document.documentElement,
  })

  const startRenaming = ({ id, name }: Pick<PortfolioSummary, 'id' | 'name'>) => {
    if (canManage) setRenaming({ id, draft: name })
  }
  const finishRenaming = (isKept: boolean) => {
    if (renaming && isKept) onRename(renaming.id, renaming.draft)
    setRenaming(null)
  }
  const create = (kind: NewPortfolioKind) => {
    const created = onCreate(kind)
    if (!created) return
    swallowDoubleClick()
    track(kind === 'duplicate' ? 'portfolio_duplicated' : 'portfolio_created')
    setRoving(portfolios.length)
    startRenaming(created)
  }

  const onTabKey = (event: KeyboardEvent, portfolio: PortfolioSummary, index: number) => {
    const isActive = portfolio.id === activeId
    const step = { ArrowRight: 1, ArrowLeft: -1 }[event.key]
    const remove = () => {
      // The next tab takes the focus: a key that is held down must not empty the row.
      if (!mayRemove || event.repeat) return
      focusNext.current = portfolio.id
      onDelete(portfolio.id)
    }
    const actions: Record<string, () => void> = {
      Home: () => focusTab(0),
      End: () => focusTab(-1),
      Enter: () => (isActive ? startRenaming(portfolio) : onSelect(portfolio.id)),
      ' ': () => onSelect(portfolio.id),
      F2: () => startRenaming(portfolio),
      Delete: remove,
      Backspace: remove,
    }
    if (step && (event.ctrlKey || event.metaKey)) {
      if (!mayRemove) return
      // At the end of the row nothing moves, and the next new price would take the focus here.
      if (portfolios[index + step]) focusNext.current = portfolio.id
      move(index, index + step)
    } else if (step) focusTab(index + step)
    else {
      const action = actions[event.key]
      if (!action) return
      action()
    }
    event.preventDefault()
  }

  return (
    <div className="portfolio-tabs" {...ownScroll}>
      {/* Between the tabs stand buttons, which a list of tabs may not hold: it names its tabs from beside them. */}
      <div
        role="tablist"
        aria-label={text.tabs}
        aria-owns={portfolios.map((_, index) => `${tabsId}-${index}`).join(' ')}
      />
      <div ref={stripRef} className="portfolio-tabs__strip">
        {portfolios.map((portfolio, index) => {
          const { id, name, holdingsCount } = portfolio
          const isActive = id === activeId
          const count = text.holdings(holdingsCount)
          const showsCount = isDuplicate(name)
          if (renaming?.id === id) {
            return (
              <input
                key={id}
                className="portfolio-tab portfolio-tab__name-input"
                aria-label={text.renamePortfolio}
                maxLength={MAX_PORTFOLIO_NAME_LENGTH}
                value={renaming.draft}
                ref={(input) => {
                  if (input && document.activeElement !== input) {
                    input.focus()
                    input.select()
                  }
                }}
                onChange={(event) => setRenaming({ id, draft: event.target.value })}
                onBlur={() => finishRenaming(true)}
                onKeyDown={(event) => {
                  if (event.key === 'Enter' || event.key === 'Escape') {
                    event.preventDefault()
                    focusNext.current = id
                    finishRenaming(event.key === 'Enter')
                  }
                }}
              />
            )
          }
          return (
            <div
              key={id}
              ref={itemRef(id)}
              className="portfolio-tab"
              data-active={isActive}
              data-dragging={dragging === id}
              onMouseDown={(event) => {
                if (event.button === 1) event.preventDefault()
              }}
              onAuxClick={(event) => {
                if (event.button === 1 && mayRemove) onDelete(id)
              }}
            >
              <button
                {...surfaceProps(id)}
                type="button"
                role="tab"
                id={`${tabsId}-${index}`}
                aria-selected={isActive}
                aria-label={showsCount ? `${name}, ${count}` : undefined}
                title={showsCount ? `${name} — ${count}` : undefined}
                tabIndex={index === rovingIndex ? 0 : -1}
                onKeyDown={(event) => onTabKey(event, portfolio, index)}
                onClick={() => {
                  setRoving(index)
                  if (!isActive) onSelect(id)
                }}
              >
                <span className="portfolio-tab__name">{name}</span>
                {showsCount && <small>{count}</small>}
              </button>
              {isActive && canManage && (
                <>
                  <button
                    type="button"
                    className="portfolio-tab__action"
                    tabIndex={-1}
                    title={text.rename}
                    aria-label={`${text.rename} ${name}`}
                    onClick={() => startRenaming(portfolio)}
                  >
                    <Pencil size={13} aria-hidden />
                  </button>
                  {mayRemove && (
                    <button
                      type="button"
                      className="portfolio-tab__action"
                      tabIndex={-1}
                      title={text.remove}
                      aria-label={`${text.remove} ${name}`}
                      onClick={() => {
                        onDelete(id)
                        swallowDoubleClick()
                      }}
                    >
                      <X size={14} aria-hidden />
                    </button>
                  )}
                </>
              )}
            </div>
          )
        })}
      </div>
      <AddPortfolioMenu
        activeName={portfolios[activeIndex]?.name ?? ''}
        isFull={portfolios.length >= MAX_PORTFOLIOS}
        canManage={canManage}
        onChoose={create}
      />
      <span className="visually-hidden" aria-live="polite">
        {announcement}
      </span>
    </div>
  )
}
