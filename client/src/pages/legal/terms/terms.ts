import type { LegalSection } from '../legalDocument'
import { AGREEMENT } from './agreement'
import { CLOSING } from './closing'
import { LIABILITY } from './liability'
import { USING_IT } from './usingIt'

export const TERMS_OF_USE: readonly LegalSection[] = [...AGREEMENT, ...LIABILITY, ...USING_IT, ...CLOSING]
