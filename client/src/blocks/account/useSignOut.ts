import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useLanguage } from '../../state/language/LanguageProvider'
import { confirm } from '../../state/questions/questions'
import { toast } from '../../state/toasts/toasts'

/** Whoever pressed a button and sees nothing happen wonders by then whether it heard them. */
const SILENCE_MS = 600

const TEXTS = bilingual({
  sending: {
    en: 'Saving your latest changes before you sign out…',
    fr: 'Enregistrement de vos derniers changements avant la déconnexion…',
  },
  title: { en: 'Sign out and delete this?', fr: 'Vous déconnecter et effacer ceci\u00a0?' },
  loss: {
    en: (names: string[]) =>
      names.length === 1
        ? `Your portfolio “${names[0]}” is saved on this device only. Signing out deletes it.`
        : `These portfolios are saved on this device only. Signing out deletes them:\n${listOf(names)}`,
    fr: (names: string[]) =>
      names.length === 1
        ? `Votre portefeuille «\u00a0${names[0]}\u00a0» est enregistré seulement sur cet appareil. La déconnexion l’efface.`
        : `Ces portefeuilles sont enregistrés seulement sur cet appareil. La déconnexion les efface\u00a0:\n${listOf(names)}`,
  },
  signOut: { en: 'Sign out and delete', fr: 'Me déconnecter et effacer' },
  stay: { en: 'Stay signed in', fr: 'Rester connecté' },
})

const listOf = (names: string[]) => names.map((name) => `•\u00a0${name}`).join('\n')

/** Until it is over, says `text` if that takes long. */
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

/** Pressed again meanwhile, the button would ask everything twice. */
let isLeaving = false

/** For every button that signs out: what exists nowhere else is deleted only when the person says so. */
export function useSignOut() {
  const { portfoliosLostByLogout, logout } = useAuth()
  const { language } = useLanguage()

  async function leave() {
    const text = TEXTS[language]
    const lost = await whileSaying(text.sending, portfoliosLostByLogout())
    const mayGo =
      lost.length === 0 ||
      (await confirm({
        tone: 'danger',
        title: text.title,
        message: text.loss(lost),
        confirmLabel: text.signOut,
        cancelLabel: text.stay,
      }))
    if (mayGo) await logout()
  }
  return async () => {
    if (isLeaving) return
    isLeaving = true
    await leave().finally(() => {
      isLeaving = false
    })
  }
}
