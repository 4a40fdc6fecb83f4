import { Suspense } from 'react'
import { onDemand } from '../../lib/onDemand'
import { isPhoneApp } from '../../services/hosts/platform'
import './appLock.css'
import { startsLocked } from './startsLocked'

const PhoneParts = onDemand(async () => (await import('./PhoneParts')).PhoneParts)

/** What is needed around the pages only in the phone app. Nothing is visible before the lock has been loaded. */
export const PhoneHost = () =>
  isPhoneApp() && (
    <Suspense fallback={startsLocked() && <div className="app-lock" />}>
      <PhoneParts />
    </Suspense>
  )
