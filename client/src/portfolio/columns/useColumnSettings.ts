import { useEffect, useEffectEvent, useState } from 'react'
import type { ColumnsWire } from '../../data/wire/sync'
import { onWindowEvent } from '../../services/windowEvents'
import { useAuth } from '../../state/auth/authContext'
import { noteChange } from '../../state/sync/channel'
import { settingsSync } from '../../state/sync/settings'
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

/** The columns on this device, which are also kept in the account when the person wants that. */
export function useColumnSettings() {
  const { hasFeature } = useAuth()
  const [settings, setSettings] = useState(readColumnSettings)

  function keep(next: ColumnSettings) {
    writeColumnSettings(next)
    setSettings(next)
  }

  function change(next: ColumnSettings) {
    if (next === settings) return
    keep(next)
    if (hasFeature('cloud_sync')) noteChange(settingsSync)
  }

  const applyRemote = useEffectEvent((remote: unknown) => {
    // Another device has switched the sync off since this one last asked.
    if ((remote as ColumnsWire | null)?.columns_sync_enabled === false) return
    keep(withRemoteSettings(settings, remote))
  })
  useEffect(() => onWindowEvent('talvo-restore-columns', (remote) => applyRemote(remote)), [])

  return {
    settings,
    applyPreset: (preset: CellPreset) => change(settingsOfPreset(preset)),
    moveSection: (moved: SectionId, target: SectionId) => change(withMovedSection(settings, moved, target)),
  }
}
