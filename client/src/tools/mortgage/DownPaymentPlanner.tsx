import type { ReactNode, Ref } from 'react'
import {
  FHSA_LIFETIME_LIMIT,
  HBP_MAX_WITHDRAWAL,
  HBP_REPAYMENT_YEARS,
} from '../../data/taxYear/registeredAccounts'
import { formatCurrency } from '../../lib/format'
import { parseAmount } from '../../lib/parseAmount'
import { useLanguage } from '../../state/language/LanguageProvider'
import { FieldRow } from '../../ui/fields/FieldRow'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { PctInput } from '../../ui/percentInput/PctInput'
import { Pill } from '../../ui/pill/Pill'
import { YesNoField } from '../kit/form/ChoiceField'
import type { ToolField, ToolForm } from '../kit/form/useToolForm'
import { yearUnit } from '../kit/yearWords'
import type { MORTGAGE_FORM } from './form'
import './mortgage.css'
import { PLANNER_TEXTS } from './plannerTexts'
import { SourcesSummary } from './SourcesSummary'
import type { DownPaymentBreakdown } from './sources'

/** Two people who buy together can each take the most out of their own RRSP. */
const HBP_MAX_FOR_TWO = 2 * HBP_MAX_WITHDRAWAL

/** Pixels: names and fields share a narrow column. */
const FIELD_WIDTH = 132

interface SourceProps {
  field: ToolField
  label: string
  isRepaid?: boolean
  max?: number
  note?: ReactNode
}

function Source({ field, label, isRepaid = false, max, note }: SourceProps) {
  const text = PLANNER_TEXTS[useLanguage().language]
  return (
    <>
      <FieldRow
        valueWidth={FIELD_WIDTH}
        label={
          <span className="planner__source">
            {label}
            <Pill marginLeft={0} tone={isRepaid ? 'warning' : 'neutral'}>
              {isRepaid ? text.repay : text.noRepay}
            </Pill>
          </span>
        }
      >
        <NumberInput
          value={field.value}
          onChange={field.onChange}
          defaultValue=""
          clearable
          suffix="$"
          ariaLabel={label}
          validationRule={{ type: 'currency', max, allowClamp: true }}
        />
      </FieldRow>
      {note}
    </>
  )
}

/** The years, and for a loan the rate, in which a source is paid back. */
function Term({
  field,
  label,
  max,
  isRate,
}: {
  field: ToolField
  label: string
  max: number
  isRate?: boolean
}) {
  const { language } = useLanguage()
  const min = isRate ? 0 : 1
  return (
    <FieldRow label={label} valueWidth={FIELD_WIDTH} indent={16} compact>
      <PctInput
        value={field.value}
        onChange={field.onChange}
        defaultValue={field.initial}
        clearable
        min={min}
        max={max}
        step={isRate ? 0.5 : 1}
        suffix={isRate ? '%' : yearUnit(field.value, language)}
        ariaLabel={label}
        validationRule={{ type: isRate ? 'percent-rate' : 'years-count', min, max, allowClamp: true }}
      />
    </FieldRow>
  )
}

interface DownPaymentPlannerProps {
  ref: Ref<HTMLDivElement>
  form: ToolForm<typeof MORTGAGE_FORM>
  sources: DownPaymentBreakdown
  homePrice: number
  /** Each new number highlights the planner once. */
  glow: number
}

/** The sources of the down payment, and how much of it has to be paid back. */
export function DownPaymentPlanner({ ref, form, sources, homePrice, glow }: DownPaymentPlannerProps) {
  const { language } = useLanguage()
  const text = PLANNER_TEXTS[language]
  const money = (amount: number) => formatCurrency(amount, language)
  const { plFhsa, plHbp, plFamilyLoan, plFirstTime } = form.values
  const fhsa = parseAmount(plFhsa)
  const hbp = parseAmount(plHbp)
  return (
    <div ref={ref} className="planner">
      {glow > 0 && <span key={glow} className="planner__glow" aria-hidden />}
      <p className="planner__note">{text.intro}</p>
      <div>
        <Source
          field={form.field('plFhsa')}
          label={text.fhsa}
          note={
            fhsa > FHSA_LIFETIME_LIMIT && (
              <small className="planner__note">{text.fhsaNote(money(FHSA_LIFETIME_LIMIT))}</small>
            )
          }
        />
        <Source
          field={form.field('plHbp')}
          label={text.hbp}
          isRepaid
          max={HBP_MAX_FOR_TWO}
          note={
            hbp > HBP_MAX_FOR_TWO ? (
              <small className="planner__note" data-tone="warning">
                {text.max(money(HBP_MAX_FOR_TWO))}
              </small>
            ) : (
              hbp > HBP_MAX_WITHDRAWAL && (
                <small className="planner__note">{text.hbpNote(money(HBP_MAX_WITHDRAWAL))}</small>
              )
            )
          }
        />
        {hbp > 0 && <Term field={form.field('plHbpYears')} label={text.hbpYears} max={HBP_REPAYMENT_YEARS} />}
        <Source field={form.field('plFamilyLoan')} label={text.familyLoan} isRepaid />
        {parseAmount(plFamilyLoan) > 0 && (
          <>
            <Term field={form.field('plFamilyYears')} label={text.familyYears} max={30} />
            <Term field={form.field('plFamilyRate')} label={text.familyRate} max={100} isRate />
          </>
        )}
        <Source field={form.field('plTfsaCash')} label={text.tfsaCash} />
        <Source field={form.field('plGift')} label={text.gift} />
        <Source field={form.field('plOther')} label={text.other} />
      </div>
      <YesNoField field={form.field('plFirstTime')} label={text.firstTime} />
      {(plFirstTime || fhsa > 0) && (
        <div className="planner__help">
          <p>{text.help}</p>
          <ul>
            <li>{text.helpCredit}</li>
            <li>{text.helpTransfer}</li>
            <li>{text.helpSalesTax}</li>
          </ul>
        </div>
      )}
      <SourcesSummary sources={sources} homePrice={homePrice} isFirstTime={plFirstTime} />
      <p className="planner__note">{text.footer}</p>
    </div>
  )
}
