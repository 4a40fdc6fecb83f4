import type { Guide } from './guide'
import { PENSION_SPLITTING_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-07-03',
  sources: [PENSION_SPLITTING_PAGE],
  relatedGuides: [
    'cpp-oas-when-to-start-canada',
    'rrsp-meltdown-strategy-canada',
    'lira-lif-locked-in-accounts-canada',
  ],
  relatedTool: 'fire',
}
