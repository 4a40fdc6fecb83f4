import { useEffect, useEffectEvent, useState } from 'react'
import { useLocation, useNavigate } from 'react-router'
import { AUTH_SERVICE } from '../../data/buildSettings'
import { bilingual } from '../../lib/bilingual'
import { useAuth } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { LinkCard } from './LinkCard'
import { LinkPage } from './LinkPage'
import type { LinkResult } from './linkResult'
import { NewPasswordForm } from './NewPasswordForm'
import { useOpenSignin } from './useOpenSignin'

/** The session of a link may arrive a little after the page. */
const SESSION_WAIT_MS = 2500

const TITLE = { en: 'Choose a new password', fr: 'Choisir un nouveau mot de passe' }
const WORKING = { en: 'Verifying link…', fr: 'Vérification du lien…' }
const TEXTS = bilingual({
  backToSignin: { en: 'Back to sign in', fr: 'Retour à la connexion' },
  signin: { en: 'Sign in', fr: 'Se connecter' },
})

const INVALID: LinkResult = {
  kind: 'refused',
  heading: { en: 'Link invalid or expired', fr: 'Lien invalide ou expiré' },
  text: {
    en: 'This link has expired or was already used. Request a new one from the sign-in page.',
    fr: 'Ce lien a expiré ou a déjà été utilisé. Faites une nouvelle demande depuis la page de connexion.',
  },
}

const CHANGED: LinkResult = {
  kind: 'done',
  heading: { en: 'Password updated!', fr: 'Mot de passe mis à jour\u00a0!' },
  text: {
    en: 'Your password has been changed. Sign in with your new credentials.',
    fr: 'Votre mot de passe a été changé. Connectez-vous avec vos nouveaux identifiants.',
  },
}

/** True when nobody has been signed in after a while: the link didn't work. */
function useNobodyComes(isWaiting: boolean) {
  const [isOver, setIsOver] = useState(!AUTH_SERVICE.url)
  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setIsOver(true), SESSION_WAIT_MS)
    return () => clearTimeout(timer)
  }, [isWaiting])
  return isOver && isWaiting
}

/** For anyone who came through a link to choose a new password, and for anyone who is signed in. */
export function ResetPasswordPage() {
  const text = useTexts(TEXTS)
  const navigate = useNavigate()
  const openSignin = useOpenSignin()
  const { pathname, state } = useLocation()
  const { user, isLoading, secondFactor, logout } = useAuth()
  // A sign-in that waits for its code has no user yet: the sign-in dialog asks for it, and the form comes after.
  const isOver = useNobodyComes(!user && !isLoading && !secondFactor)
  const isChanged = state?.isPasswordChanged === true
  // Somebody else may sign in in another tab, and this one would then change their password.
  const userId = user?.id
  const owner = state?.owner ?? userId
  const isOthers = userId !== undefined && userId !== owner
  const remember = useEffectEvent(() => {
    // While the address has a code, its owner isn't signed in yet.
    const isSignedIn = !new URLSearchParams(window.location.search).has('code')
    if (!state && isSignedIn) void navigate(pathname, { replace: true, state: { owner } })
  })
  useEffect(() => {
    if (userId) remember()
  }, [userId])

  if (user && !isChanged && !isOthers) {
    const finish = () => {
      // Kept in the history, since the screens are built again when somebody signs out.
      void navigate(pathname, { replace: true, state: { isPasswordChanged: true } })
      void logout({ keepData: true, everywhere: true })
    }
    return (
      <LinkPage title={TITLE}>
        <NewPasswordForm email={user.email} onChanged={finish} />
      </LinkPage>
    )
  }
  const result = isChanged ? CHANGED : isOver || isOthers ? INVALID : null
  return (
    <LinkCard title={TITLE} working={WORKING} result={result}>
      {/* The form had the focus, and disappeared with the session. */}
      <Button variant="primary" fullWidth autoFocus={isChanged} onClick={openSignin}>
        {isChanged ? text.signin : text.backToSignin}
      </Button>
    </LinkCard>
  )
}
