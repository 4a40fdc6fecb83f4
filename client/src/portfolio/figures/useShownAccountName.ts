import { useLanguage } from '../../state/language/LanguageProvider'
import { shownAccountName } from '../../state/portfolio/accountName'
import { accountOf } from '../../state/portfolio/holdingRules'
import { usePortfolio } from '../../state/portfolio/portfolioContext'

/** What an account is called on the screen. */
export function useShownAccountName() {
  const { language } = useLanguage()
  const { displayHoldings } = usePortfolio()
  const accounts = [...new Set(displayHoldings.map(accountOf))]
  return (account: string) => shownAccountName(account, language, accounts)
}
