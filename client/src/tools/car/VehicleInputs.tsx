import { formatCurrency, formatPercent } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { InputGroup } from '../../ui/collapsible/InputGroup'
import '../../ui/fields/cells.css'
import { FieldLine } from '../../ui/fields/FieldCell'
import { AnimatedTabPanel } from '../../ui/panes/AnimatedTabPanel'
import { StepLabel } from '../../ui/panes/StepLabel'
import { TabSelector } from '../../ui/tabs/TabSelector'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { ChoiceField } from '../kit/form/ChoiceField'
import { MoneyField, PercentField } from '../kit/form/FormField'
import { UnitField } from '../kit/form/UnitField'
import '../kit/layout/layout.css'
import { formatLabelValueLine, taxRateText } from './breakdowns'
import './car.css'
import { LEASE_MONTHS, LOAN_YEARS } from './form'
import { TEXTS } from './texts'
import type { Car } from './useCar'

const PANEL_ID = 'carcalc-mode-panel'
const TAB_ID = 'carcalc-mode-tab'

function Kind({ car: { form, figures } }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const text = TEXTS[language]
  return (
    <div className="car-kind">
      <TabSelector
        ariaLabel={text.financingType}
        idBase={TAB_ID}
        controls={PANEL_ID}
        value={form.values.mode}
        onChange={(mode) => form.set('mode', mode)}
        options={[
          { key: 'loan', label: t('car.loan') },
          { key: 'lease', label: t('car.lease') },
        ]}
      />
      <TabSelector
        semantics="radio"
        ariaLabel={text.condition}
        value={form.values.condition}
        onChange={(condition) => form.set('condition', condition)}
        options={[
          { key: 'new', label: text.new },
          ...(figures.isLease ? [] : [{ key: 'used' as const, label: text.used }]),
        ]}
      />
      {figures.isLease && (
        <p className="tool-note">
          {text.newOnly}&nbsp;
          <InfoTip text={text.newOnlyTip} />
        </p>
      )}
    </div>
  )
}

function LeaseTerms({ car: { form, figures } }: { car: Car }) {
  const { language, t } = useLanguage('car')
  const text = TEXTS[language]
  return (
    <div className="tool-fields">
      <ChoiceField field={form.field('leaseTerm')} label={text.leaseTerm} tip={text.leaseTermTip}>
        {LEASE_MONTHS.map((months) => (
          <option key={months} value={months}>
            {text.leaseTermOption(Number(months))}
          </option>
        ))}
      </ChoiceField>
      <PercentField field={form.field('leaseRate')} label={text.leaseRate} tip={text.leaseRateTip} />
      <PercentField
        field={form.field('residualPct')}
        label={text.residualValue}
        tip={text.residualValueTip}
        hint={
          figures.lease && (
            <FieldLine>
              {formatCurrency(figures.lease.residualValue, language)} {t('car.ofMSRP')}
            </FieldLine>
          )
        }
      />
    </div>
  )
}

function LoanTerms({ car: { form, figures } }: { car: Car }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { province, taxRate } = figures
  return (
    <>
      <div className="tool-fields">
        <ChoiceField field={form.field('loanTerm')} label={text.loanTerm} tip={text.loanTermTip}>
          {LOAN_YEARS.map((years) => (
            <option key={years} value={years}>
              {text.loanTermOption(Number(years))}
            </option>
          ))}
        </ChoiceField>
        <PercentField field={form.field('loanRate')} label={text.interestRate} tip={text.interestRateTip} />
      </div>
      <p className="tool-note">
        {text.taxNote}{' '}
        {province
          ? `(${formatLabelValueLine(language === 'fr', '', province, taxRateText(taxRate, language))})`
          : formatPercent(taxRate * 100, language, 0)}
        {!province && (
          <>
            <br />
            {text.taxProvinceHint}
          </>
        )}
      </p>
    </>
  )
}

/** Which car, and how it is paid for. Each way of paying keeps its own price, down payment and terms. */
export function VehicleInputs({ car }: { car: Car }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { form, figures, loanDown, leaseDown } = car
  const { mode } = form.values
  const down = figures.isLease ? leaseDown : loanDown
  return (
    <>
      <StepLabel num="01" title={text.vehicleStep} />
      <InputGroup title={text.vehicleDetails}>
        <Kind car={car} />
        <div className="tool-fields">
          <MoneyField
            field={form.field(figures.isLease ? 'leaseVehiclePrice' : 'loanVehiclePrice')}
            label={text.price}
            tip={text.priceTip}
          />
          <UnitField
            label={text.downPayment}
            tip={text.downPaymentTip}
            unitValue={down}
            validationRule={
              down.unit === 'amt'
                ? { type: 'currency', allowClamp: true }
                : { type: 'percent-rate', max: 100, allowClamp: true }
            }
          />
          <MoneyField field={form.field('tradeIn')} label={text.tradeIn} tip={text.tradeInTip} />
          <MoneyField field={form.field('tradeInOwed')} label={text.tradeInOwed} tip={text.tradeInOwedTip} />
        </div>
        <AnimatedTabPanel value={mode} panelId={PANEL_ID} ariaLabelledby={`${TAB_ID}-${mode}`}>
          {figures.isLease ? <LeaseTerms car={car} /> : <LoanTerms car={car} />}
        </AnimatedTabPanel>
      </InputGroup>
    </>
  )
}
