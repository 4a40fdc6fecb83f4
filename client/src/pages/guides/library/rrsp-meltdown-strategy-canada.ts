import type { Guide } from './guide'
import { RRSP_PAGE } from './sources'
import { UNWRITTEN } from './unwritten'

export const GUIDE: Guide = {
  ...UNWRITTEN,
  updated: '2026-07-02',
  sources: [RRSP_PAGE],
  relatedGuides: [
    'cpp-oas-when-to-start-canada',
    'income-splitting-retirement-canada',
    'rrsp-vs-tfsa-vs-fhsa',
  ],
  relatedTool: 'fire',
}
