import { HeartPulse } from 'lucide-react'
import { type ReactNode, useEffect, useEffectEvent, useId } from 'react'
import { DEFAULT_RETURN_PCT } from '../../data/calculatorDefaults'
import { isCpiRegion } from '../../data/priceIndex/priceIndex'
import { TAX_YEAR } from '../../data/taxYear/federal'
import { cpiCagr } from '../../engines/inflation'
import { netPayFromProfile } from '../../engines/netPay'
import { formatCurrency, MISSING } from '../../lib/format'
import { useLanguage } from '../../state/language/LanguageProvider'
import { MIN_BIRTH_YEAR, maxBirthYear } from '../../state/sharedProfile/birthYear'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { FieldCell, FieldLine } from '../../ui/fields/FieldCell'
import { NumberInput } from '../../ui/numberInput/NumberInput'
import { PctInput } from '../../ui/percentInput/PctInput'
import '../../ui/surface/surface.css'
import { InfoTip } from '../../ui/tooltip/InfoTip'
import { useHealthInputs } from '../health/useHealthInputs'
import { ProvinceSelect } from '../kit/layout/ProvinceSelect'
import { formatMarginalRate } from '../kit/results/marginalRate'
import { CloudSaveButton } from './CloudSaveButton'
import { FIELD_TOOLS, FieldToolPills } from './FieldToolPills'
import './hub.css'
import { hubToolEntries } from './hubToolEntries'
import { PROFILE_TEXTS } from './texts'
import type { Hub } from './useOpenTool'

/** What is left of the income each month. Shown once the income and the province are known. */
function NetLine() {
  const { t, language } = useLanguage('hub')
  const { annualIncome, province } = useSharedProfile()
  const pay = netPayFromProfile(Number.parseFloat(annualIncome), province)
  if (!pay) return null
  const tip = [
    t('hub.netTip', { rate: formatMarginalRate(pay.marginalRate, language) }),
    t(province === 'QC' ? 'hub.taxNoteQC' : 'hub.taxNote', { year: TAX_YEAR }),
  ]
  return (
    <span className="net-line">
      <strong data-ph-mask="">{formatCurrency(pay.netMonthly, language)}</strong>{' '}
      {PROFILE_TEXTS[language].netLine} <InfoTip text={tip.join(' ')} />
    </span>
  )
}

/**
 * Fills the two rates that the person has left empty, and never touches one that is there. As long as no province is
 * known, the inflation is Canada's, and only shown.
 */
function useDefaultRates() {
  const profile = useSharedProfile()
  const fill = useEffectEvent(() => {
    const { province, setDefault } = profile
    const inflation = String(cpiCagr(isCpiRegion(province) ? province : 'CA', 5))
    setDefault('sharedInflationRate', inflation, { isPassing: province === '' })
    setDefault('sharedReturnRate', String(DEFAULT_RETURN_PCT))
  })
  const { province } = profile
  useEffect(() => {
    if (province !== undefined) fill()
  }, [province])
}

/** The figures that many calculators share, entered once. */
export function ProfileStrip({ hub }: { hub: Hub }) {
  const { language, t } = useLanguage()
  const text = PROFILE_TEXTS[language]
  const profile = useSharedProfile()
  const { composite } = useHealthInputs()
  const scoreId = useId()
  useDefaultRates()
  const tools = hubToolEntries({ language, t })
  const hint = (field: keyof typeof FIELD_TOOLS, line?: ReactNode) => (
    <FieldLine>
      {line}
      <FieldToolPills field={field} tools={tools} onOpen={(key) => hub.openToolFrom(key, 'field_pill')} />
    </FieldLine>
  )
  const { monthlyDebtPayments } = profile
  return (
    <section className="surface-flat profile-strip" aria-label={text.profile}>
      <header>
        <h2>
          {text.profile} <small>{text.hint}</small>
        </h2>
        <CloudSaveButton />
        <button
          type="button"
          className="health-bubble"
          data-tool="health"
          title={text.viewHealth}
          aria-label={text.health}
          aria-describedby={scoreId}
          onClick={() => hub.openToolFrom('health', 'profile_bubble')}
        >
          <HeartPulse size={16} aria-hidden />
          <span id={scoreId}>
            <span data-ph-mask="">{composite ?? MISSING}</span> <small>/100</small>
          </span>
        </button>
      </header>
      <div className="profile-strip__fields">
        <FieldCell label={text.annualIncome} tip={text.annualIncomeTip} hint={hint('income', <NetLine />)}>
          <NumberInput
            value={profile.annualIncome}
            onChange={profile.setAnnualIncome}
            suffix="$"
            placeholder={text.incomePlaceholder}
            clearable
            defaultValue=""
            validationRule={{ type: 'currency', allowClamp: true }}
          />
        </FieldCell>
        <FieldCell label={text.province} tip={text.provinceTip} hint={hint('province')}>
          <ProvinceSelect value={profile.province} onChange={profile.setProvince} optional />
        </FieldCell>
        <FieldCell label={text.birthYear} hint={hint('birthYear')}>
          <PctInput
            value={profile.birthYear}
            onChange={profile.setBirthYear}
            suffix=""
            step={1}
            min={MIN_BIRTH_YEAR}
            max={maxBirthYear()}
            clearable
            defaultValue=""
          />
        </FieldCell>
        <FieldCell label={text.returnRate} tip={text.returnRateTip} hint={hint('returnRate')}>
          <PctInput
            value={profile.sharedReturnRate}
            onChange={profile.setSharedReturnRate}
            max={30}
            step={0.5}
            clearable
            defaultValue="7"
          />
        </FieldCell>
        <FieldCell label={text.inflationRate} tip={text.inflationRateTip} hint={hint('inflationRate')}>
          <PctInput
            value={profile.sharedInflationRate}
            onChange={profile.setSharedInflationRate}
            max={20}
            step={0.25}
            clearable
            defaultValue="2"
          />
        </FieldCell>
        {monthlyDebtPayments > 0 && (
          <FieldCell
            label={text.debtPayments}
            className="profile-strip__debts"
            hint={hint('debt', text.debtFromTool)}
          >
            <strong data-ph-mask="">
              {formatCurrency(monthlyDebtPayments, language)}
              {text.perMonth}
            </strong>
          </FieldCell>
        )}
      </div>
    </section>
  )
}
