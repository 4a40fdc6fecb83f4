import type { Guide } from './guide'
import { RRSP_PAGE, TFSA_PAGE, FHSA_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-22',
  sources: [RRSP_PAGE, TFSA_PAGE, FHSA_PAGE],
  relatedGuides: [
    'tfsa-contribution-room',
    'fhsa-first-home-savings-account',
    'rrsp-meltdown-strategy-canada',
  ],
  relatedTool: 'registered',
}
