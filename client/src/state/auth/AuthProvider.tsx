import { type ReactNode, useMemo, useState } from 'react'
import { analyticsFeatureFlag } from '../../services/analytics/track'
import { setStorageIdentity } from '../identity/storageIdentity'
import { purgeUnscopedToolKeys } from '../identity/toolStorageKeys'
import { AuthContext, type AuthContextValue, GUEST } from './authContext'
import { useFeatureFlags } from './useFeatureFlags'
import { useOperatorControls } from './useOperatorControls'

const own = <T,>(record: Record<string, T>, key: string): T | null =>
  Object.hasOwn(record, key) ? (record[key] as T) : null

/** Who is here, and what the operators let them use. */
export function AuthProvider({ children }: { children: ReactNode }) {
  // Before the first calculator reads what it has stored.
  useState(() => {
    setStorageIdentity({ kind: 'guest' })
    purgeUnscopedToolKeys()
  })
  const featureFlags = useFeatureFlags()
  const controlState = useOperatorControls()

  const value = useMemo<AuthContextValue>(() => {
    const { toolsDisabled, featuresDisabled, maintenance } = controlState
    return {
      ...GUEST,
      featureFlags,
      controlState,
      maintenance,
      isToolDisabled: (tool) => own(toolsDisabled, tool),
      isFeatureDisabled: (feature) => own(featuresDisabled, feature),
      hasFeature: (key) =>
        !Object.hasOwn(featuresDisabled, key) &&
        Object.hasOwn(featureFlags, key) &&
        (analyticsFeatureFlag(key) ?? true),
    }
  }, [featureFlags, controlState])
  return <AuthContext value={value}>{children}</AuthContext>
}
