import { Link } from 'react-router'
import { APP_PATH } from '../../data/paths'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'
import { Button } from '../../ui/button/Button'
import '../../ui/button/button.css'
import { SlotLabel } from './SlotLabel'
import { LABELS } from './texts'

/** Buttons for a guest to sign in or sign up, and for anyone who is signed in to open the application. */
export function EntryButtons({ onFollow }: { onFollow?: () => void }) {
  const { isGuest } = useAuth()
  if (!isGuest) {
    return (
      <Link className="btn btn-primary btn-md" to={APP_PATH} onClick={onFollow}>
        <SlotLabel label={LABELS.openApp} />
      </Link>
    )
  }
  const open = (mode: 'login' | 'signup') => () => {
    onFollow?.()
    openAuth(mode)
  }
  return (
    <>
      <Button variant="secondary" onClick={open('login')}>
        <SlotLabel label={LABELS.login} />
      </Button>
      <Button variant="primary" onClick={open('signup')}>
        <SlotLabel label={LABELS.signup} />
      </Button>
    </>
  )
}
