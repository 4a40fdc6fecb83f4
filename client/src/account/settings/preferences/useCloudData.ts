import { useState } from 'react'
import { useTexts } from '../../../state/language/useTexts'
import { usePortfolio } from '../../../state/portfolio/portfolioContext'
import { CLOUD_DATA_TEXTS } from './cloudDataTexts'

/** Deletes a person's data in the cloud. The result is shown as long as the dialog is open. */
export function useCloudData() {
  const text = useTexts(CLOUD_DATA_TEXTS)
  const { disableSync } = usePortfolio()
  const [isAsking, setIsAsking] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState<'notErased' | 'notSwitchedOff' | null>(null)
  const [outcome, setOutcome] = useState<'erased' | 'profileNotErased' | null>(null)

  return {
    isAsking,
    isBusy,
    error: failure ? text[failure] : undefined,
    outcome: outcome && text[outcome],
    ask(isWanted: boolean) {
      setIsAsking(isWanted)
      setFailure(null)
    },
    async erase() {
      setIsBusy(true)
      setFailure(null)
      const result = await disableSync(true, { announce: false })
      setIsBusy(false)
      if (!result?.ok) return setFailure(result?.markerFailed ? 'notSwitchedOff' : 'notErased')
      setIsAsking(false)
      setOutcome(result.personalDataCleared === false ? 'profileNotErased' : 'erased')
    },
  }
}

export type CloudData = ReturnType<typeof useCloudData>
