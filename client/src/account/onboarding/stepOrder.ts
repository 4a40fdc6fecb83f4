export const ONBOARDING_INTENTS = ['calculators', 'portfolio', 'both'] as const
export type OnboardingIntent = (typeof ONBOARDING_INTENTS)[number]

export const REFERRAL_SOURCES = [
  'google',
  'reddit',
  'youtube',
  'twitter',
  'facebook',
  'tiktok',
  'friend',
  'blog',
  'appStore',
  'other',
] as const
export type ReferralSource = (typeof REFERRAL_SOURCES)[number]

/** The statistics know the steps by these numbers. */
export const STEP = { welcome: 0, intent: 1, preview: 2, tryIt: 3, attribution: 4, launch: 5 } as const
export type OnboardingStep = (typeof STEP)[keyof typeof STEP]

const ALL_STEPS = Object.values(STEP)

/** Anyone who comes for the calculators, or has holdings already, doesn't need an example. */
export const onboardingStepsFor = (intent: OnboardingIntent, isExampleUseful: boolean): OnboardingStep[] =>
  ALL_STEPS.filter((step) => step !== STEP.tryIt || (isExampleUseful && intent !== 'calculators'))
