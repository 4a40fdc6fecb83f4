import { formatCurrency } from '../../lib/format'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { useLanguage } from '../../state/language/LanguageProvider'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { ProfileRateOffer } from '../kit/notices/ProfileRateOffer'
import { ValueOffer } from '../kit/notices/ValueOffer'
import { asYear } from './form'
import { PROJECTION_TEXTS } from './projectionTexts'
import type { AccountViewProps } from './RegisteredAccounts'
import { TEXTS } from './texts'

/** Suggests values for a field, from the profile or from the contribution room. */
export function Offers({
  form,
  account,
  isRoom,
  annualRoom,
}: AccountViewProps & { isRoom: boolean; annualRoom: number }) {
  const { language } = useLanguage()
  const text = TEXTS[language]
  const { annualIncome, birthYear } = useSharedProfile()
  const money = (amount: number) => <span data-ph-mask="">{formatCurrency(amount, language)}</span>
  if (!isRoom) {
    const room = Math.round(annualRoom)
    const label = PROJECTION_TEXTS[language].annualRoom
    return (
      <>
        <ValueOffer
          field={form.field('contribution')}
          value={room > 0 ? String(room) : ''}
          shown={money(room)}
          label={label}
          pillLabel={label}
        />
        <ProfileRateOffer rate="return" field={form.field('rate')} />
        <ProfileRateOffer rate="inflation" field={form.field('inflation')} />
      </>
    )
  }
  if (account === 'tfsa') {
    return (
      <ValueOffer
        field={form.field('tfsaBirthYear')}
        value={asYear(birthYear)}
        shown={<span data-ph-mask="">{asYear(birthYear)}</span>}
        label={text.profileBirthYear}
        pillLabel={text.profileBirthYearPill}
      />
    )
  }
  return account === 'rrsp' ? (
    <ValueOffer
      field={form.field('rrspPrevIncome')}
      value={annualIncome}
      shown={money(parseNumberOr(annualIncome, 0))}
      label={text.profileIncome}
      pillLabel={text.profileIncomePill}
    />
  ) : null
}
