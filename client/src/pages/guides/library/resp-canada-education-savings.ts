import type { Guide } from './guide'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-05-24',
  verifiedGroups: ['resp'],
  relatedGuides: ['tfsa-contribution-room', 'fhsa-first-home-savings-account', 'rrsp-vs-tfsa-vs-fhsa'],
  relatedTool: 'savings',
}
