import { useNavigate } from 'react-router'
import { WEB_ROOT_PATH } from '../../data/paths'
import { useAuth } from '../../state/auth/authContext'
import { openAuth } from '../../state/auth/authDialog'

/** To the first page, and for whoever isn't signed in to the dialog that signs in or sends a new link. */
export function useOpenSignin() {
  const navigate = useNavigate()
  const { user } = useAuth()
  return () => {
    void navigate(WEB_ROOT_PATH)
    if (!user) openAuth('login')
  }
}
