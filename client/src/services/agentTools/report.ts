import { PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { formatPercent } from '../../lib/format'
import { TEXTS as ENGLISH } from '../../texts/dictionary/en/ai'
import { TEXTS as FRENCH } from '../../texts/dictionary/fr/ai'
import { RefusedInput, type ToolInput } from './input'

export interface ToolResult {
  content: [{ type: 'text'; text: string }]
}

/** A tool in the form that the browser's interface expects. */
export interface AgentTool {
  name: string
  description: string
  inputSchema: { type: 'object'; properties: Record<string, object>; required: string[] }
  execute: (input: ToolInput) => Promise<ToolResult>
}

const AMOUNT = new Intl.NumberFormat('en-CA', { minimumFractionDigits: 2, maximumFractionDigits: 2 })

/** Less than half a cent below zero is a rounding error, not a loss. */
export const money = (dollars: number) => `$${AMOUNT.format(Math.abs(dollars) < 0.005 ? 0 : dollars)}`
export const percent = (value: number) => formatPercent(value, 'en')

/** Pads the label, so that the values of all lines are aligned. */
export const line = (label: string, value: string) => label.padEnd(23) + value

const textResult = (text: string): ToolResult => ({ content: [{ type: 'text', text }] })

export const toolErrorResult = (message: string) => textResult(`Error: ${message}`)

export const toolTextResult = (report: string, path: string) =>
  textResult(
    `${report}\n\n${ENGLISH['ai.disclaimer']} / ${FRENCH['ai.disclaimer']}\nFull tool: ${PUBLIC_SITE_ORIGIN}${path}`,
  )

interface Definition extends Omit<AgentTool, 'execute'> {
  /** The address of the calculator's page. */
  path: string
  /** The lines of the answer; a line that doesn't apply is false. */
  report: (input: ToolInput) => (string | false)[]
}

export const agentTool = ({ path, report, ...described }: Definition): AgentTool => ({
  ...described,
  async execute(input) {
    try {
      const lines = report(input ?? {}).filter((text) => text !== false)
      return toolTextResult(lines.join('\n'), path)
    } catch (error) {
      if (error instanceof RefusedInput) return toolErrorResult(error.message)
      throw error
    }
  },
})
