import { useCallback, useEffect, useState } from 'react'
import type { QuoteWire } from '../../data/wire/market'
import type { ApiResult } from '../../services/backend/apiResult'
import { apiFetch } from '../../services/backend/apiFetch'

const FUND = 'XEQT.TO'

/** Today's price of one fund; null while it is on its way. */
export function useFundPrice() {
  const [result, setResult] = useState<ApiResult<QuoteWire> | null>(null)
  const [attempt, setAttempt] = useState(0)

  useEffect(() => {
    let wanted = true
    void apiFetch<QuoteWire>(`/quote/${FUND}`).then((answer) => wanted && setResult(answer))
    return () => {
      wanted = false
    }
  }, [attempt])

  const tryAgain = useCallback(() => {
    setResult(null)
    setAttempt((count) => count + 1)
  }, [])
  return { result, tryAgain }
}
