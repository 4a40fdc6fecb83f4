/** The version of the terms of use and the privacy policy that a person accepts by signing up. */
export const LEGAL_CONSENT_VERSION = '2026-12'
