import { whenIdle } from '../lib/whenIdle'
import { isNativeRuntime } from '../services/hosts/platform'

const IDLE_LIMIT_MS = 3000

async function offer() {
  try {
    const { registerWebmcpTools } = await import('../services/agentTools/registerAgentTools')
    await registerWebmcpTools()
  } catch (error) {
    console.warn('[webmcp] adapter failed to load', error)
  }
}

/** Only for browsers that support this, and only once the page is idle. */
export function offerAgentTools() {
  if (isNativeRuntime() || !('modelContext' in document)) return
  whenIdle(() => void offer(), IDLE_LIMIT_MS)
}
