import { Suspense } from 'react'
import { onDemand } from '../../lib/onDemand'
import { isPhoneApp } from '../../services/hosts/platform'
import './appLock.css'
import { startsLocked } from './startsLocked'

const PhoneParts = onDemand(async () => (await import('./PhoneParts')).PhoneParts)

/** What surrounds the pages in the phone app alone. Nothing can be seen before the lock is there. */
export const PhoneHost = () =>
  isPhoneApp() && (
    <Suspense fallback={startsLocked() && <div className="app-lock" />}>
      <PhoneParts />
    </Suspense>
  )
