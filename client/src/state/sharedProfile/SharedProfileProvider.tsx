import { type ReactNode, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { useStore } from '../../lib/store'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../auth/authContext'
import { useHandover } from '../identity/signInHandover'
import { NO_SESSION_FIGURES, type ProfileField, type SessionFigures } from './fields'
import { createProfileSync } from './profileSync'
import { makeSetters, SharedProfileContext, type SharedProfileContextValue } from './sharedProfileContext'

const isFigure = (name: string): name is keyof SessionFigures => Object.hasOwn(NO_SESSION_FIGURES, name)

/** What a person types in one calculator is filled in already in the next. */
export function SharedProfileProvider({ children }: { children: ReactNode }) {
  const { user, session, isLoading } = useAuth()
  const [sync] = useState(createProfileSync)
  const [setters] = useState(() =>
    makeSetters((name, value) => {
      if (isFigure(name)) sync.setFigure(name, Number(value))
      else sync.setField(name as ProfileField, String(value))
    }),
  )

  // A layout effect: what was held for the person can come back as soon as the others run.
  useLayoutEffect(() => onWindowEvent('talvo-personal-restored', sync.readAgain), [sync])
  const handover = useHandover(user?.id)
  const knownHandover = useRef(handover)
  useEffect(() => {
    if (knownHandover.current !== handover) sync.changePerson()
    knownHandover.current = handover
  }, [sync, handover])

  const token = session?.access_token ?? null
  const isGuest = !isLoading && !user
  useEffect(() => sync.setToken(token, isGuest), [sync, token, isGuest])
  useEffect(() => () => sync.setToken(null), [sync])

  useEffect(() => onWindowEvent('talvo-logout', sync.signOut), [sync])

  const profile = useStore(sync.profile)
  const figures = useStore(sync.figures)
  const cloudSyncStatus = useStore(sync.status)
  const value = useMemo<SharedProfileContextValue>(
    () => ({
      ...profile,
      ...figures,
      ...setters,
      setDefault: sync.setDefault,
      checkCloudHash: sync.checkCloudHash,
      forceSaveToCloud: sync.forceSaveToCloud,
      cloudSyncStatus,
    }),
    [profile, figures, setters, sync, cloudSyncStatus],
  )
  return <SharedProfileContext value={value}>{children}</SharedProfileContext>
}
