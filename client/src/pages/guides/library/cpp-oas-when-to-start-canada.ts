import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-10-04',
  verifiedGroups: ['oas-gis'],
  relatedGuides: [
    'income-splitting-retirement-canada',
    'rrsp-meltdown-strategy-canada',
    'lira-lif-locked-in-accounts-canada',
  ],
  relatedTool: 'fire',
}
