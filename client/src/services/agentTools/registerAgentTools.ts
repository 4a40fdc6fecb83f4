import { track } from '../analytics/track'
import { mortgagePaymentTool } from './mortgagePaymentTool'
import { payrollTool } from './payrollTool'
import { registeredAccountTool } from './registeredAccountTool'
import type { AgentTool } from './report'

// Some browsers let an AI agent call tools that a page offers. Talvo offers calculators: they run in the page and store
// nothing.

interface ModelContext {
  registerTool(tool: AgentTool): unknown
}

export const WEBMCP_TOOLS = [payrollTool, registeredAccountTool, mortgagePaymentTool]

let registered = false

export function getModelContext(): ModelContext | undefined {
  if (typeof document === 'undefined') return undefined
  const context = (document as { modelContext?: Partial<ModelContext> }).modelContext
  return typeof context?.registerTool === 'function' ? (context as ModelContext) : undefined
}

export const withCallTracking = (tool: AgentTool): AgentTool => ({
  ...tool,
  execute(input) {
    try {
      track('webmcp_tool_called', { tool: tool.name })
    } catch {
      // The agent gets its answer even when the call can't be counted.
    }
    return tool.execute(input)
  },
})

/** True when this call offered the tools to the browser. */
export async function registerWebmcpTools(): Promise<boolean> {
  const context = getModelContext()
  if (registered || !context) return false
  registered = true
  for (const tool of WEBMCP_TOOLS) {
    try {
      await context.registerTool(withCallTracking(tool))
    } catch (failure) {
      console.warn(`[webmcp] failed to register "${tool.name}"`, failure)
    }
  }
  return true
}

export function resetWebmcpTools() {
  registered = false
}
