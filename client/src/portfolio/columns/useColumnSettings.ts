import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { STORAGE_KEYS } from '../../data/storageKeys'
import type { ColumnsWire } from '../../data/wire/sync'
import { apiFetch } from '../../services/backend/apiFetch'
import { readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { currentSessionId } from '../../state/session/session'
import {
  type CellPreset,
  type ColumnSettings,
  readColumnSettings,
  type SectionId,
  settingsOfPreset,
  withMovedSection,
  withRemoteSettings,
  writeColumnSettings,
} from './columnSettings'

const PUSH_DELAY_MS = 1000
const MIN_PULL_INTERVAL_MS = 60_000

const isSwitchedOn = () => readKey(safeLocalStorage(), STORAGE_KEYS.columnsSync) === 'true'

const wasPulledJustNow = () => {
  const pulledAt = Number.parseInt(readKey(safeLocalStorage(), STORAGE_KEYS.columnsPulledAt) ?? '0', 10)
  return Number.isFinite(pulledAt) && Date.now() - pulledAt < MIN_PULL_INTERVAL_MS
}

/** The columns on this device, which follow the person to others when they want that. */
export function useColumnSettings() {
  const { session, hasFeature } = useAuth()
  const [settings, setSettings] = useState(readColumnSettings)
  const pushTimer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const isSyncOn = hasFeature('cloud_sync') && isSwitchedOn()
  const isSignedIn = session !== null

  function keep(next: ColumnSettings) {
    writeColumnSettings(next)
    setSettings(next)
  }

  function change(next: ColumnSettings) {
    if (next === settings) return
    keep(next)
    if (!isSyncOn || !isSignedIn) return
    clearTimeout(pushTimer.current)
    const json: ColumnsWire = {
      column_visibility: next.visibility,
      column_order: next.order,
      column_preset: next.preset,
    }
    const forSession = currentSessionId()
    // It outlives the panel: who leaves at once has still chosen.
    pushTimer.current = setTimeout(() => {
      if (!isSwitchedOn()) return
      void apiFetch('/sync/columns', { method: 'POST', json, silent: true, forSession })
    }, PUSH_DELAY_MS)
  }

  const applyRemote = useEffectEvent((remote: unknown) => {
    // Switched off by another device since this one last asked.
    if ((remote as ColumnsWire | null)?.columns_sync_enabled === false) return
    keep(withRemoteSettings(settings, remote))
  })
  useEffect(() => onWindowEvent('talvo-restore-columns', (remote) => applyRemote(remote)), [])

  useEffect(() => {
    if (!isSyncOn || !isSignedIn || wasPulledJustNow()) return
    void apiFetch('/sync/columns', { silent: true }).then((answer) => {
      if (!answer.ok) return
      writeKey(safeLocalStorage(), STORAGE_KEYS.columnsPulledAt, String(Date.now()))
      applyRemote(answer.data)
    })
  }, [isSyncOn, isSignedIn])

  return {
    settings,
    applyPreset: (preset: CellPreset) => change(settingsOfPreset(preset)),
    moveSection: (moved: SectionId, target: SectionId) => change(withMovedSection(settings, moved, target)),
  }
}
