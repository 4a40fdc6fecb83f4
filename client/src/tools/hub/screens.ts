import { type ComponentType, lazy } from 'react'
import type { ToolKey } from '../../data/toolKeys'
import type { ToolScreenProps } from '../kit/toolScreen'

export type OpenToolKey = ToolKey | 'health'

/** The calculators there are: each is loaded when it is first opened. What isn't here has no tile. */
export const TOOL_SCREENS: Partial<Record<OpenToolKey, ComponentType<ToolScreenProps>>> = {
  savings: lazy(async () => ({
    default: (await import('../savings/SavingsCalculator')).SavingsCalculator,
  })),
  goal: lazy(async () => ({ default: (await import('../goal/GoalPlanner')).GoalPlanner })),
  inflation: lazy(async () => ({
    default: (await import('../inflation/InflationCalculator')).InflationCalculator,
  })),
}

export const hasScreen = (tool: string): tool is OpenToolKey => Object.hasOwn(TOOL_SCREENS, tool)
