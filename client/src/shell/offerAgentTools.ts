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

/** Only where the browser has an interface for it, and once it has nothing better to do. */
export function offerAgentTools() {
  if (isNativeRuntime() || !('modelContext' in document)) return
  whenIdle(() => void offer(), IDLE_LIMIT_MS)
}
