import { authClient } from '../../../services/auth/authClient'
import { authFailure, catalogueFailure } from './failure'

/** The client of the sign-in service, for operations that need it. Fails with an `AuthFailure`. */
export async function signinClient() {
  const client = await authClient().catch(() => {
    // The client's code couldn't be loaded.
    throw catalogueFailure('NETWORK_ERROR', 'auth_signin')
  })
  if (!client) throw authFailure('Auth not configured')
  return client
}
