import { bilingual } from '../../lib/bilingual'
import type { Language } from '../../lib/language'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { shownPortfolioName } from '../../state/portfolio/portfolioName'
import type { LostPortfolio } from '../../state/portfolio/withoutCloudCopy'
import { confirm } from '../../state/questions/questions'
import { toast } from '../../state/toasts/toasts'

/** In milliseconds. When nothing happens for this long, people begin to wonder whether the button works. */
const SILENCE_MS = 600

const TEXTS = bilingual({
  sending: {
    en: 'Saving your latest changes before you sign out…',
    fr: 'Enregistrement de vos derniers changements avant la déconnexion…',
  },
  title: { en: 'Sign out and delete this?', fr: 'Vous déconnecter et effacer ceci\u00a0?' },
  onlyHere: {
    en: (names: string[]) =>
      names.length === 1
        ? `Your portfolio “${names[0]}” is saved on this device only. Signing out deletes it.`
        : `These portfolios are saved on this device only. Signing out deletes them:\n${listOf(names)}`,
    fr: (names: string[]) =>
      names.length === 1
        ? `Votre portefeuille «\u00a0${names[0]}\u00a0» est enregistré seulement sur cet appareil. La déconnexion l’efface.`
        : `Ces portefeuilles sont enregistrés seulement sur cet appareil. La déconnexion les efface\u00a0:\n${listOf(names)}`,
  },
  unsent: {
    en: (names: string[]) =>
      names.length === 1
        ? `Your latest changes to “${names[0]}” aren't in your account yet. Signing out deletes them.`
        : `Your latest changes to these portfolios aren't in your account yet. Signing out deletes them:\n${listOf(names)}`,
    fr: (names: string[]) =>
      names.length === 1
        ? `Vos derniers changements à «\u00a0${names[0]}\u00a0» ne sont pas encore dans votre compte. La déconnexion les efface.`
        : `Vos derniers changements à ces portefeuilles ne sont pas encore dans votre compte. La déconnexion les efface\u00a0:\n${listOf(names)}`,
  },
  debts: {
    en: (names: string[]) =>
      names.length === 1
        ? `The margin debt in “${names[0]}” is saved on this device only. Signing out deletes it.`
        : `The margin debts in these portfolios are saved on this device only. Signing out deletes them:\n${listOf(names)}`,
    fr: (names: string[]) =>
      names.length === 1
        ? `La marge due dans «\u00a0${names[0]}\u00a0» est enregistrée seulement sur cet appareil. La déconnexion l’efface.`
        : `La marge due dans ces portefeuilles est enregistrée seulement sur cet appareil. La déconnexion l’efface\u00a0:\n${listOf(names)}`,
  },
  profile: {
    en: 'Your income and the other figures of your financial profile aren’t all synced to your account. Signing out deletes them from this device.',
    fr: 'Votre revenu et les autres chiffres de votre profil financier ne sont pas tous synchronisés avec votre compte. La déconnexion les efface de cet appareil.',
  },
  signOut: { en: 'Sign out and delete', fr: 'Me déconnecter et effacer' },
  stay: { en: 'Stay signed in', fr: 'Rester connecté' },
})

const listOf = (names: string[]) => names.map((name) => `•\u00a0${name}`).join('\n')

function lossText(lost: LostPortfolio[], isProfileLost: boolean, language: Language) {
  const { onlyHere, unsent, debts, profile } = TEXTS[language]
  const sentences = [
    { write: onlyHere, isMeant: ({ isInCloud }: LostPortfolio) => !isInCloud },
    { write: unsent, isMeant: ({ isInCloud, isDebt }: LostPortfolio) => isInCloud && !isDebt },
    { write: debts, isMeant: ({ isDebt }: LostPortfolio) => Boolean(isDebt) },
  ]
  const ofPortfolios = sentences
    .map(({ write, isMeant }) => ({
      write,
      names: lost.filter(isMeant).map(({ name }) => shownPortfolioName(name, language)),
    }))
    .filter(({ names }) => names.length > 0)
    .map(({ write, names }) => write(names))
  return [...ofPortfolios, ...(isProfileLost ? [profile] : [])].join('\n\n')
}

/** Waits for `work`. If that takes long, `text` is shown until it is done. */
async function whileSaying<Result>(text: string, work: Promise<Result>): Promise<Result> {
  let notice = 0
  const timer = setTimeout(() => {
    notice = toast.info(text, { durationMs: 0 })
  }, SILENCE_MS)
  try {
    return await work
  } finally {
    clearTimeout(timer)
    toast.dismiss(notice)
  }
}

/** True during a sign-out: a second press would ask all questions again. */
let isLeaving = false

/** For every button that signs out. What exists only on this device is deleted only if the person agrees. */
export function useSignOut() {
  const { portfoliosLostByLogout, isProfileLostByLogout, logout } = useAuth()
  const { language } = useLanguage()

  async function leave() {
    const text = TEXTS[language]
    const lost = await whileSaying(text.sending, portfoliosLostByLogout())
    const isProfileLost = await isProfileLostByLogout()
    const mayGo =
      (lost.length === 0 && !isProfileLost) ||
      (await confirm({
        tone: 'danger',
        title: text.title,
        message: lossText(lost, isProfileLost, language),
        confirmLabel: text.signOut,
        cancelLabel: text.stay,
      }))
    // Not awaited: it also tells the sign-in service, which may hang. Whoever signs in meanwhile must be able to sign out.
    if (mayGo) void logout()
  }
  return async () => {
    if (isLeaving) return
    isLeaving = true
    await leave().finally(() => {
      isLeaving = false
    })
  }
}
