import { useState } from 'react'
import { ConsentBanner } from '../../src/blocks/consent/ConsentBanner'
import { ConsentSettings } from '../../src/blocks/consent/ConsentSettings'
import { AuthContext, GUEST } from '../../src/state/auth/authContext'
import { CookieConsentProvider } from '../../src/state/consent/CookieConsentProvider'
import { SharedProfileProvider } from '../../src/state/sharedProfile/SharedProfileProvider'
import { useSharedProfile } from '../../src/state/sharedProfile/sharedProfileContext'
import { Button } from '../../src/ui/button/Button'
import { NumberInput } from '../../src/ui/numberInput/NumberInput'

function ProfileForm() {
  const profile = useSharedProfile()
  return (
    <div className="kit-row">
      <label>
        Yearly income
        <NumberInput value={profile.annualIncome} onChange={profile.setAnnualIncome} suffix="$" />
      </label>
      <label>
        Monthly expenses
        <NumberInput value={profile.monthlyExpenses} onChange={profile.setMonthlyExpenses} suffix="$" />
      </label>
    </div>
  )
}

function People() {
  const [isGate, setIsGate] = useState(false)
  return (
    <AuthContext value={GUEST}>
      <CookieConsentProvider>
        <SharedProfileProvider>
          <ProfileForm />
          <ConsentSettings listLink />
          <Button size="sm" onClick={() => setIsGate(!isGate)}>
            Ask as a {isGate ? 'banner' : 'gate'}
          </Button>
          <ConsentBanner variant={isGate ? 'gate' : 'banner'} />
        </SharedProfileProvider>
      </CookieConsentProvider>
    </AuthContext>
  )
}

export const section = { title: 'Consent and profile', order: 60, Section: People }
