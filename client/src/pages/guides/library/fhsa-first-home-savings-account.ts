import type { Guide } from './guide'
import { FHSA_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-24',
  sources: [FHSA_PAGE],
  relatedGuides: ['hbp-rrsp-home-buyers-plan-canada', 'rrsp-vs-tfsa-vs-fhsa', 'tfsa-contribution-room'],
  relatedTool: 'fhsa',
}
