import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-07-02',
  relatedGuides: [
    'income-splitting-retirement-canada',
    'cpp-oas-when-to-start-canada',
    'rrsp-meltdown-strategy-canada',
  ],
  relatedTool: 'fire',
}
