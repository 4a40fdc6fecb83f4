import { onWindowEvent } from '../../services/windowEvents'
import { registerSender } from '../session/personalFigures'
import { closeChannel, noteChange, openChannel, sendAll, takePart } from './channel'
import { settingsSync } from './settings'

let leave: (() => void)[] = []

/** Starts to sync the person's data with their account. */
export function startSync() {
  stopSync()
  leave = [
    takePart(settingsSync),
    onWindowEvent('talvo-prefs-changed', () => noteChange(settingsSync)),
    registerSender(sendAll),
  ]
  openChannel()
}

export function stopSync() {
  closeChannel()
  for (const end of leave) end()
  leave = []
}
