import { useNavigate } from 'react-router'
import { WEB_ROOT_PATH } from '../../data/paths'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'

/** Leads to the first page. Anyone who isn't signed in gets the dialog there, to sign in or to ask for a new link. */
export function useOpenSignin() {
  const navigate = useNavigate()
  const { user } = useAuth()
  return () => {
    void navigate(WEB_ROOT_PATH)
    if (!user) openAuth('login')
  }
}
