import { useEffect, useEffectEvent, useRef } from 'react'
import type { AccountAlias } from '../../data/toolKeys'
import type { RegisteredAccountKey } from '../../engines/registeredAccounts'
import { parseNumberOr } from '../../lib/parseNumberOr'
import { track } from '../../services/analytics/track'
import { useSharedProfile } from '../../state/sharedProfile/sharedProfileContext'
import { type RegisteredValues, wholeNumber, thisYear } from './form'

interface RegisteredState {
  values: RegisteredValues
  account: RegisteredAccountKey
  view: 'room' | 'projection'
  initialAccount?: AccountAlias
}

/** Writes an income into a profile that has none, and reports to the statistics how the calculator is used. */
export function useRegisteredReports({ values, account, view, initialAccount }: RegisteredState) {
  const { annualIncome, setAnnualIncome } = useSharedProfile()

  const opened = useEffectEvent(() =>
    track('registered_opened', {
      account_default: initialAccount ?? 'tfsa',
      source: initialAccount ? 'deeplink' : 'hub',
    }),
  )
  useEffect(() => opened(), [])

  const shown = `${account} ${view}`
  const lastShown = useRef(shown)
  const changed = useEffectEvent(() => {
    if (view !== 'projection') return
    if (wholeNumber(values.years) > 0) {
      track('registered_projection_run', { account, has_province: values.projProvince !== '' })
    }
    const isIncomeMissing = parseNumberOr(annualIncome, 0) <= 0
    // The refund is worked out from the profile's income, so the income that was typed here is written there.
    if (account === 'rrsp' && isIncomeMissing && parseNumberOr(values.rrspPrevIncome, 0) > 0) {
      setAnnualIncome(values.rrspPrevIncome)
    }
  })
  useEffect(() => {
    if (lastShown.current === shown) return
    lastShown.current = shown
    changed()
  }, [shown])

  const isUnborn = account === 'tfsa' && wholeNumber(values.tfsaBirthYear) > thisYear()
  useEffect(() => {
    if (isUnborn) track('registered_error', { account: 'tfsa', error_type: 'birthyear_future' })
  }, [isUnborn])
}
