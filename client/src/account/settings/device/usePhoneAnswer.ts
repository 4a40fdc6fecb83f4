import { useCallback, useEffect, useState } from 'react'
import { phoneBridge } from '../../../services/hosts/phoneBridge'

/** Null until the phone has answered. It is asked again when the person comes back, maybe from its own settings. */
export function usePhoneAnswer<T>(ask: () => Promise<T>) {
  const [answer, setAnswer] = useState<T | null>(null)
  const askAgain = useCallback(() => ask().then(setAnswer), [ask])
  useEffect(() => {
    void askAgain()
    return phoneBridge.onActiveChange((isActive) => {
      if (isActive) void askAgain()
    })
  }, [askAgain])
  return [answer, askAgain] as const
}
