import { useLanguage } from '../../state/language/LanguageProvider'
import { useTexts } from '../../state/language/useTexts'
import { meantAccount } from '../../state/portfolio/accountName'
import { accountOf, STANDARD_ACCOUNT } from '../../state/portfolio/holdingRules'
import type { Holding } from '../../state/portfolio/types'
import { ComboField } from '../../ui/combo/ComboField'
import { GlossaryTip } from '../../ui/tooltip/GlossaryTip'
import { useShownAccountName } from '../figures/useShownAccountName'
import { TEXTS } from './texts'

interface AccountFieldProps {
  value: string
  onChange: (account: string) => void
  holdings: readonly Holding[]
  disabled: boolean
  onEnter: () => void
}

/** Offers the accounts that exist; any other name makes a new one. */
export function AccountField({ value, onChange, holdings, disabled, onEnter }: AccountFieldProps) {
  const { t } = useLanguage('portfolio', 'glossary')
  const text = useTexts(TEXTS)
  const nameOf = useShownAccountName()
  const known = [...new Set(holdings.map(accountOf))]
  const typed = value.trim()
  const meant = meantAccount(typed, known)
  const choices = known
    .filter((account) => account === meant || nameOf(account).toLowerCase().includes(typed.toLowerCase()))
    .map(nameOf)
  const isNew = choices.length === 0 && typed !== '' && typed !== STANDARD_ACCOUNT
  return (
    <ComboField
      label={text.account}
      help={<GlossaryTip fieldKey="addForm.account" />}
      listLabel={text.account}
      value={value}
      onChange={onChange}
      autoCapitalize="words"
      disabled={disabled}
      onKeyDown={(event) => {
        if (event.key === 'Enter') onEnter()
      }}
      options={choices.map((name) => ({ key: name, content: name }))}
      onChoose={(index) => onChange(choices[index] ?? value)}
      listNote={isNew ? `+ ${t('addForm.createAccount')} "${typed}"` : undefined}
      mayOpen={known.length > 0}
      closeDelayMs={150}
    />
  )
}
