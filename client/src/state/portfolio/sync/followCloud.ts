import type { Store } from '../../../lib/store'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { personHere } from '../../session/session'
import { toast } from '../../toasts/toasts'
import { cloudDeleteMessage } from './cloudErasure'
import { openCloudSession } from './cloudSession'
import type { CloudSync, DevicePortfolios, SyncState } from './cloudSync'

export function followCloud(
  device: DevicePortfolios,
  state: Store<SyncState>,
  hasMore: () => boolean,
): CloudSync {
  let session: ReturnType<typeof openCloudSession> | null = null

  function here() {
    if (!session && personHere()) session = openCloudSession(device, state, hasMore)
    return session
  }

  return {
    async sync(reason) {
      const current = here()
      if (reason === 'begin') await current?.begin()
      else if (reason === 'look') await current?.look()
      else if (reason === 'reconnection') await current?.catchUp()
      else await current?.run()
    },
    end() {
      session?.close()
      session = null
    },
    enable: async () => here()?.switchTo(true),
    async disable(erases, { announce = true } = {}) {
      const current = here()
      if (!erases) {
        await current?.switchTo(false)
        return undefined
      }
      const result = current ? await current.erase() : { ok: false, message: 'no session' }
      const { kind, message } = cloudDeleteMessage(result, storedLanguage())
      if (announce) toast[kind](message)
      return result
    },
  }
}
