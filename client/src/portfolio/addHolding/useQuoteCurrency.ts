import { useEffect, useState } from 'react'
import { tickerService } from '../../services/market/tickerService'
import { useAuth } from '../../state/auth/authContext'

/** The currency in which a security is bought, as soon as its quote tells; null until then. Adding it uses the same quote. */
export function useQuoteCurrency(ticker: string | null): string | null {
  const [known, setKnown] = useState<{ ticker: string; currency: string } | null>(null)
  // A guest may have to sign in first.
  const person = useAuth().user?.id
  useEffect(() => {
    if (!ticker) return
    let isCurrent = true
    tickerService.getQuote(ticker).then(
      ({ currency = 'CAD' }) => isCurrent && setKnown({ ticker, currency }),
      // Adding it will say what is wrong.
      () => {},
    )
    return () => {
      isCurrent = false
    }
  }, [ticker, person])
  return known && known.ticker === ticker ? known.currency : null
}
