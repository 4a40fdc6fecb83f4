import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation, useNavigate } from 'react-router'

/**
 * What became of each link that was opened since the page loaded, by its entry in the browser's history. All screens
 * are built anew when somebody signs out, in another tab too: a token that works once must not be sent again then.
 */
const outcomes = new Map<string, Promise<unknown>>()

/**
 * For the page behind an e-mailed link: takes what the link carries out of the address, and follows it once. Returns
 * the outcome, null until it is known, and a function for what follows when the person chooses how to go on.
 */
export function useEmailedLink<Outcome>(follow: (query: URLSearchParams) => Promise<Outcome>) {
  const { key, pathname, search, state } = useLocation()
  const navigate = useNavigate()
  const [outcome, setOutcome] = useState<Outcome | null>(null)
  const [step, setStep] = useState(0)
  const link: string = state?.link ?? key

  const open = useEffectEvent(() => {
    // Before anything is sent: the token stays neither in the address nor in the history.
    if (search) void navigate(pathname, { replace: true, state: { link } })
    const known = outcomes.get(link) ?? follow(new URLSearchParams(search))
    outcomes.set(link, known)
    return known as Promise<Outcome>
  })
  useEffect(() => {
    let isLeft = false
    void open().then((known) => {
      if (!isLeft) setOutcome(known)
    })
    return () => {
      isLeft = true
    }
  }, [link, step])

  const goOn = (next: () => Promise<Outcome>) => {
    outcomes.set(link, next())
    setOutcome(null)
    setStep(step + 1)
  }
  return [outcome, goOn] as const
}
