import { apiFetch } from '../../../services/backend/apiFetch'
import type { ApiOptions } from '../../../services/backend/apiFetch'
import { errorMessage } from '../../../services/backend/errorCatalogue'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { hasOwnProfile } from '../../heldData/onlyCopies'
import { portfoliosWithoutCloudCopy } from '../../portfolio/withoutCloudCopy'
import { sendUnsentFigures } from '../../session/personalFigures'
import { personHere } from '../../session/session'
import type { AuthOperations } from '../authContext'
import { authFailure } from './failure'
import { endSessionInvoluntarily, logout } from './leaving'
import { cancelOAuth, loginWithProvider } from './oauth'
import { login, signup } from './password'
import { refreshProfile } from './profile'

async function changeAccount(path: string, options: ApiOptions) {
  if (!personHere()) throw authFailure(errorMessage('AUTH_REQUIRED', storedLanguage(), 'auth_signin'))
  const answer = await apiFetch(path, options)
  if (!answer.ok) throw authFailure(answer.error.message, answer.error.status)
  await refreshProfile()
}

export const operations: AuthOperations = {
  login,
  loginWithProvider,
  loginWithGoogle: () => loginWithProvider('google'),
  cancelOAuth,
  signup,
  async portfoliosLostByLogout() {
    await sendUnsentFigures()
    return portfoliosWithoutCloudCopy()
  },
  isProfileLostByLogout: async () => hasOwnProfile(),
  logout,
  endSessionInvoluntarily,
  refreshProfile,
  updateProfile: (fields) => changeAccount('/auth/profile', { method: 'PATCH', json: fields }),
  setNewsletterConsent: (subscribe, locale) =>
    subscribe
      ? changeAccount('/newsletter/consent', { method: 'POST', json: { locale } })
      : changeAccount('/newsletter/withdraw', { method: 'POST' }),
}
