import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-31',
  verifiedGroups: ['oas-gis'],
  relatedGuides: [
    'rrsp-meltdown-strategy-canada',
    'cpp-oas-when-to-start-canada',
    'income-splitting-retirement-canada',
  ],
  relatedTool: 'drawdown',
}
