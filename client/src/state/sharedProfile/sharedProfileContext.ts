import { createContext, useContext } from 'react'
import type { ApiResult } from '../../services/backend/apiResult'
import {
  EMPTY_PROFILE,
  NO_SESSION_FIGURES,
  type ProfileField,
  type SessionFigures,
  type SharedProfile,
} from './fields'
import type { CloudSyncStatus } from './profileSync'

type Values = SharedProfile & SessionFigures

export type SharedProfileSetters = {
  [K in keyof Values as `set${Capitalize<K>}`]: (value: Values[K]) => void
}

export type SharedProfileContextValue = Values &
  SharedProfileSetters & {
    setField: (field: ProfileField, value: string) => void
    /** Fills an empty field with an assumed value. One that `isPassing` is only shown, and gives way to the next. */
    setDefault: (field: ProfileField, value: string, options?: { isPassing?: boolean }) => void
    /** Reads the account's figures. Resolves to true when some were taken over. */
    checkCloudHash: () => Promise<boolean>
    forceSaveToCloud: () => Promise<boolean>
    /** Switches the sync on or off on all of the person's devices. */
    switchCloudSync: (on: boolean) => Promise<ApiResult>
    cloudSyncStatus: CloudSyncStatus
  }

const VALUES: Values = { ...EMPTY_PROFILE, ...NO_SESSION_FIGURES }

/** Makes a setter function for each value. */
export const makeSetters = (set: (name: keyof Values, value: string | number) => void) =>
  Object.fromEntries(
    (Object.keys(VALUES) as (keyof Values)[]).map((name) => [
      `set${name.charAt(0).toUpperCase()}${name.slice(1)}`,
      (value: string | number) => set(name, value),
    ]),
  ) as unknown as SharedProfileSetters

export const SharedProfileContext = createContext<SharedProfileContextValue>({
  ...VALUES,
  ...makeSetters(() => {}),
  setField: () => {},
  setDefault: () => {},
  checkCloudHash: async () => false,
  forceSaveToCloud: async () => false,
  switchCloudSync: async () => ({ ok: true, data: null }),
  cloudSyncStatus: 'idle',
})

export const useSharedProfile = () => useContext(SharedProfileContext)
