import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation, useNavigate } from 'react-router'

/**
 * What became of each link that was opened since the page loaded, by its entry in the browser's history. All screens
 * are built again when somebody signs out, also in another tab. A token that works only once must not be sent again
 * then.
 */
const outcomes = new Map<string, Promise<unknown>>()

/**
 * For the page of a link in an e-mail: removes what the link contains from the address, and follows the link once.
 * Returns the outcome, null until it is known, and a function that replaces it when the person chooses how to go on.
 */
export function useEmailedLink<Outcome>(follow: (query: URLSearchParams) => Promise<Outcome>) {
  const { key, pathname, search, state } = useLocation()
  const navigate = useNavigate()
  const [outcome, setOutcome] = useState<Outcome | null>(null)
  const [step, setStep] = useState(0)
  const link: string = state?.link ?? key

  const open = useEffectEvent(() => {
    // Done before anything is sent, so that the token stays neither in the address nor in the history.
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
