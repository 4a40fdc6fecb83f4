import { useEffect, useState } from 'react'
import { tickerService } from '../../services/market/tickerService'
import { useAuth } from '../../state/auth/authContext'

/** The currency in which a security is bought, as soon as its quote tells; null until then. Adding it uses the same quote. */
export function useQuoteCurrency(ticker: string | null): string | null {
  const [known, setKnown] = useState<{ ticker: string; currency: string } | null>(null)
  // Ask again after a sign-in: guests may get no quote.
  const person = useAuth().user?.id
  useEffect(() => {
    if (!ticker) return
    let isCurrent = true
    tickerService.getQuote(ticker).then(
      ({ currency = 'CAD' }) => isCurrent && setKnown({ ticker, currency }),
      // Nothing to say yet: adding the holding will show what is wrong.
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [ticker, person])
  return known && known.ticker === ticker ? known.currency : null
}
