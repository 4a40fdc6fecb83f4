import { useEffect, useState } from 'react'
import { isRecord } from '../../lib/record'
import { readFeatureFlagCache, writeFeatureFlagCache } from './featureFlagCache'
import { requestWithRetries } from './retryingRequest'

/** The features that are on for everybody: first as last known, then as the backend says. */
export function useFeatureFlags(): Record<string, string> {
  const [flags, setFlags] = useState(() => readFeatureFlagCache() ?? {})
  useEffect(
    () =>
      requestWithRetries('/features/public', (answer) => {
        if (!isRecord(answer)) return
        setFlags(answer as Record<string, string>)
        writeFeatureFlagCache(answer as Record<string, string>)
      }),
    [],
  )
  return flags
}
