/*
 * Joins the sections into one policy in reading order, spreading those exported as arrays. Numbers
 * are fixed in each section, so moving an entry here renumbers nothing.
 */
import type { LegalSection } from '../legalDocument'
import { CHANGES, CHILDREN, CONTACT_SECTION, SECURITY } from './closing'
import { COLLECTED } from './collected'
import { DEVICE_STORAGE } from './deviceStorage'
import { INTRODUCTION, USE } from './introduction'
import { PROVIDERS } from './providers'
import { RETENTION, RIGHTS } from './rights'

export const PRIVACY_POLICY: readonly LegalSection[] = [
  INTRODUCTION,
  ...COLLECTED,
  USE,
  ...PROVIDERS,
  DEVICE_STORAGE,
  RETENTION,
  RIGHTS,
  SECURITY,
  CHILDREN,
  CHANGES,
  CONTACT_SECTION,
]
