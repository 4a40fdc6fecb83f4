import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { useStore } from '../../lib/store'
import { onConsentChange } from '../consent/consentChanges'
import { useOtherFigures } from '../session/personalFigures'
import { takePart } from '../sync/channel'
import { NO_SESSION_FIGURES, type ProfileField, type SessionFigures } from './fields'
import { createProfileSync } from './profileSync'
import { makeSetters, SharedProfileContext, type SharedProfileContextValue } from './sharedProfileContext'

const isFigure = (name: string): name is keyof SessionFigures => Object.hasOwn(NO_SESSION_FIGURES, name)

/** What a person enters in one calculator is already filled in in the next one. */
export function SharedProfileProvider({ children }: { children: ReactNode }) {
  const [sync] = useState(createProfileSync)
  const [setters] = useState(() =>
    makeSetters((name, value) => {
      if (isFigure(name)) sync.setFigure(name, Number(value))
      else sync.setField(name as ProfileField, String(value))
    }),
  )

  useOtherFigures(sync.changePerson)
  useEffect(() => onConsentChange(sync.followConsent), [sync])
  useEffect(() => takePart(sync.synced), [sync])
  useEffect(() => {
    window.addEventListener('storage', sync.followStorage)
    return () => window.removeEventListener('storage', sync.followStorage)
  }, [sync])

  const profile = useStore(sync.profile)
  const figures = useStore(sync.figures)
  const cloudSyncStatus = useStore(sync.status)
  const value = useMemo<SharedProfileContextValue>(
    () => ({
      ...profile,
      ...figures,
      ...setters,
      setField: sync.setField,
      setDefault: sync.setDefault,
      checkCloudHash: sync.checkCloudHash,
      forceSaveToCloud: sync.forceSaveToCloud,
      switchCloudSync: sync.switchCloudSync,
      cloudSyncStatus,
    }),
    [profile, figures, setters, sync, cloudSyncStatus],
  )
  return <SharedProfileContext value={value}>{children}</SharedProfileContext>
}
