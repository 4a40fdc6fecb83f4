import { useEffect, useEffectEvent, useRef } from 'react'
import { errorMessage } from '../../services/backend/errorCatalogue'
import { useExchangeRate } from '../../state/exchangeRates/exchangeRateContext'
import { hasForeignHoldings } from '../../state/exchangeRates/rates'
import { useLanguage } from '../../state/language/LanguageProvider'
import { usePortfolio } from '../../state/portfolio/portfolioContext'
import { toast } from '../../state/toasts/toasts'

/**
 * Tells a person with foreign holdings that their exchange rate is an estimate: once, and again only after there were
 * real rates.
 */
export function useRateNotice() {
  const { language } = useLanguage()
  const { fallback, refetchNow } = useExchangeRate()
  const isAffected = hasForeignHoldings(usePortfolio().displayHoldings)
  const wasShown = useRef(false)
  const tell = useEffectEvent(() =>
    toast.error(errorMessage('UPSTREAM_ERROR', language, 'fx_rate'), { retry: () => void refetchNow() }),
  )
  useEffect(() => {
    if (!fallback) wasShown.current = false
    else if (isAffected && !wasShown.current) {
      wasShown.current = true
      tell()
    }
  }, [fallback, isAffected])
}
