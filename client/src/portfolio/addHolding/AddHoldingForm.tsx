import { ChevronUp, Plus } from 'lucide-react'
import { type MouseEvent, useEffect, useRef, useState } from 'react'
import { onWindowEvent } from '../../services/windowEvents'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { AnimatedPanelSlot, PANEL_MORPH_MS } from '../../ui/collapsible/AnimatedPanelSlot'
import '../../ui/collapsible/collapsible.css'
import { PanelPill } from '../../ui/collapsible/PanelPill'
import { isMobileLayout } from '../../ui/gestures/mobileLayout'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import '../../ui/surface/surface.css'
import '../page/dashboard.css'
import './addHolding.css'
import { HoldingFields } from './HoldingFields'
import { TEXTS } from './texts'
import { useHoldingForm } from './useHoldingForm'

const FOCUS_PILL_AFTER_MS = 240
const OPEN_AFTER_MS = PANEL_MORPH_MS + 60

const scrollToMiddle = (element: Element | null) =>
  element?.scrollIntoView({ block: 'center', behavior: 'smooth' })

/** Adds a security by its symbol, or cash. */
export function AddHoldingForm() {
  const text = useTexts(TEXTS)
  const { holdings, portfolios, activePortfolioId } = usePortfolio()
  const [isOpen, setIsOpen] = useState(holdings.length === 0)
  const tickerRef = useRef<HTMLInputElement>(null)
  const accountRef = useRef<HTMLInputElement>(null)
  const amountRef = useRef<HTMLInputElement>(null)
  // Kept here, above the fields: those are removed when the form is closed, and what was typed must stay.
  const form = useHoldingForm({ ticker: tickerRef, account: accountRef, amount: amountRef })
  const pillRef = useRef<HTMLButtonElement>(null)
  const opensFor = useRef<'focus' | 'scroll' | null>(null)
  const { guard } = useClickGuard()

  useEffect(
    () =>
      onWindowEvent('talvo-focus-ticker-input', () => {
        opensFor.current = 'scroll'
        setIsOpen(true)
        tickerRef.current?.focus()
        scrollToMiddle(tickerRef.current)
      }),
    [],
  )
  useEffect(() => {
    const reason = opensFor.current
    opensFor.current = null
    if (!isOpen || !reason) return
    const frame = requestAnimationFrame(() => {
      tickerRef.current?.focus({ preventScroll: true })
    })
    // Until the form has its full height, the page may be too short to scroll to the field.
    const timer = setTimeout(() => {
      if (reason === 'scroll') scrollToMiddle(tickerRef.current)
    }, OPEN_AFTER_MS)
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [isOpen])

  const wasOpen = useRef(isOpen)
  useEffect(() => {
    const isCollapsed = wasOpen.current && !isOpen
    wasOpen.current = isOpen
    if (!isCollapsed) return
    const timer = setTimeout(() => pillRef.current?.focus({ preventScroll: true }), FOCUS_PILL_AFTER_MS)
    return () => clearTimeout(timer)
  }, [isOpen])

  const collapse = () => setIsOpen(false)
  const open = () => {
    // A phone's keyboard covers half of the window: the field has to be scrolled into the half that stays.
    opensFor.current = isMobileLayout() ? 'scroll' : 'focus'
    setIsOpen(true)
  }
  const onHeading = guard((event: MouseEvent) => {
    if (!(event.target as Element).closest('button, a, input, select')) collapse()
  })
  const active = portfolios.find(({ id }) => id === activePortfolioId)
  return (
    <AnimatedPanelSlot
      collapsed={!isOpen}
      pill={
        <PanelPill ref={pillRef} icon={<Plus size={18} aria-hidden />} label={text.title} onOpen={open} />
      }
    >
      <section className="surface-flat panel add-form">
        <div className="panel-heading" data-toggle onClick={onHeading}>
          <h2>{text.title}</h2>
          <button
            type="button"
            className="panel-heading__chevron"
            title={text.collapse}
            aria-label={text.collapseForm}
            onClick={collapse}
          >
            <ChevronUp size={18} aria-hidden />
          </button>
        </div>
        {portfolios.length > 1 && (
          <p className="add-form__hint">
            {text.addingTo}
            <strong data-ph-mask="words">{active?.name}</strong>
          </p>
        )}
        <HoldingFields form={form} tickerRef={tickerRef} accountRef={accountRef} amountRef={amountRef} />
      </section>
    </AnimatedPanelSlot>
  )
}
