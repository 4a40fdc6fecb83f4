import { ChevronUp, Plus } from 'lucide-react'
import { type MouseEvent, type RefObject, useEffect, useId, useRef, useState } from 'react'
import { onWindowEvent } from '../../services/windowEvents'
import { openAuth } from '../../state/auth/authDialog'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { Button } from '../../ui/button/Button'
import { AnimatedPanelSlot, PANEL_MORPH_MS } from '../../ui/collapsible/AnimatedPanelSlot'
import '../../ui/collapsible/collapsible.css'
import { PanelPill } from '../../ui/collapsible/PanelPill'
import '../../ui/combo/combo.css'
import { FieldErrorText } from '../../ui/fields/FieldErrorText'
import { isMobileLayout } from '../../ui/gestures/mobileLayout'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import { CustomSelect } from '../../ui/select/CustomSelect'
import '../../ui/surface/surface.css'
import { isTouchDevice } from '../../ui/tooltip/device'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import '../page/dashboard.css'
import { AccountField } from './AccountField'
import './addHolding.css'
import { Segmented } from '../../ui/segmented/Segmented'
import { TickerField } from './TickerField'
import { TEXTS } from './texts'
import { useHoldingForm } from './useHoldingForm'

const FOCUS_PILL_AFTER_MS = 240
const OPEN_AFTER_MS = PANEL_MORPH_MS + 60

const scrollToMiddle = (element: Element | null) =>
  element?.scrollIntoView({ block: 'center', behavior: 'smooth' })

interface FieldsProps {
  form: ReturnType<typeof useHoldingForm>
  tickerRef: RefObject<HTMLInputElement | null>
  accountRef: RefObject<HTMLInputElement | null>
  amountRef: RefObject<HTMLInputElement | null>
}

function Fields({ form, tickerRef, accountRef, amountRef }: FieldsProps) {
  const { t } = useLanguage('portfolio', 'glossary')
  const text = useTexts(TEXTS)
  const { holdings } = usePortfolio()
  const { values, error, missing, isBusy } = form
  const id = useId()
  const isCash = values.kind === 'cash'
  const isQuantity = !isCash && values.amountType === 'shares'
  const fieldError = error?.field && (
    <FieldErrorText id={`${id}-error`} announce>
      {t(
        isQuantity && error.key === 'addForm.error.invalidAmount'
          ? 'addForm.error.invalidQuantity'
          : error.key,
      )}
    </FieldErrorText>
  )
  return (
    <>
      <Segmented
        label={text.chooseKind}
        value={values.kind}
        onChange={form.setKind}
        disabled={isBusy}
        options={[
          { key: 'security', label: t('addForm.kind.security') },
          { key: 'cash', label: t('addForm.kind.cash') },
        ]}
      />
      <div className="add-form__fields" data-kind={values.kind}>
        {!isCash && (
          <TickerField
            value={values.ticker}
            onChange={form.setTicker}
            onChoose={form.chooseTicker}
            onLeave={form.leaveTicker}
            disabled={isBusy}
            invalid={missing.includes('ticker') || error?.field === 'ticker'}
            describedBy={`${id}-errors`}
            inputRef={tickerRef}
            onEnter={form.submit}
          />
        )}
        <AccountField
          value={values.account}
          isChosen={form.isAccountChosen}
          onChange={form.setAccount}
          onChoose={form.chooseAccount}
          inputRef={accountRef}
          holdings={holdings}
          disabled={isBusy}
          onEnter={form.enterAccount}
        />
        {!isCash && (
          <div className="combo-field">
            <span className="combo-field__label">
              <span id={`${id}-type`}>{text.type}</span>
              <GlossaryTip fieldKey="addForm.amountType" />
            </span>
            <CustomSelect
              value={values.amountType}
              onChange={(next) => form.setAmountType(next === 'dollars' ? 'dollars' : 'shares')}
              ariaLabel={text.type}
            >
              <option value="shares">{t('addForm.amountType.shares')}</option>
              <option value="dollars">{t('addForm.amountType.dollars')}</option>
            </CustomSelect>
          </div>
        )}
        <div className="combo-field">
          <span className="combo-field__label">
            <label htmlFor={`${id}-amount`}>
              {isCash ? text.cashBalance : text.amount[values.amountType]}
            </label>
            {isCash && (
              <Segmented
                label={text.cashCurrency}
                value={values.currency}
                onChange={form.setCurrency}
                disabled={isBusy}
                options={['CAD', 'USD'].map((code) => ({ key: code, label: code }))}
              />
            )}
          </span>
          <NumberInput
            ref={amountRef}
            inputId={`${id}-amount`}
            value={values.amount}
            suffix={form.unit ?? undefined}
            onChange={form.setAmount}
            placeholder={t(
              isCash ? 'addForm.cashPlaceholder' : `addForm.amountPlaceholder.${values.amountType}`,
            )}
            ariaInvalid={missing.includes('amount') || error?.field === 'amount'}
            describedBy={`${id}-errors`}
            onCommit={form.submit}
            enterKeyHint="done"
          />
        </div>
      </div>
      <div className="add-form__errors">
        <div id={`${id}-errors`}>
          {missing.includes('ticker') && (
            <FieldErrorText id={`${id}-ticker`}>{t('addForm.required.ticker')}</FieldErrorText>
          )}
          {missing.includes('amount') && (
            <FieldErrorText id={`${id}-required`}>
              {t(
                isCash
                  ? 'addForm.required.cash'
                  : isQuantity
                    ? 'addForm.required.quantity'
                    : 'addForm.required.amount',
              )}
            </FieldErrorText>
          )}
          {fieldError}
        </div>
        <div role="status" aria-label={text.formErrors}>
          {error && !error.field && (
            <p className="add-form__notice">
              {t(error.key)}{' '}
              {error.offersSignIn && (
                <Button variant="link" onClick={() => openAuth('login')}>
                  {t('addForm.signInCta')}
                </Button>
              )}
            </p>
          )}
        </div>
      </div>
      <Button
        variant="primary"
        fullWidth
        loading={isBusy}
        disabled={form.isIncomplete}
        onClick={({ currentTarget }) => {
          // Safari on a Mac leaves a clicked button without the focus, which then wouldn't return to the ticker.
          if (!isTouchDevice()) currentTarget.focus({ preventScroll: true })
          form.submit()
        }}
      >
        {t(isBusy ? 'addForm.btn.fetching' : 'addForm.btn.add')}
      </Button>
    </>
  )
}

/** Adds a security by its symbol, or a balance of cash. */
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
            <strong data-ph-mask="">{active?.name}</strong>
          </p>
        )}
        <Fields form={form} tickerRef={tickerRef} accountRef={accountRef} amountRef={amountRef} />
      </section>
    </AnimatedPanelSlot>
  )
}
