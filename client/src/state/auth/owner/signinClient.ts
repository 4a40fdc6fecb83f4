import { authClient } from '../../../services/auth/authClient'
import { authFailure, catalogueFailure } from './failure'

/** The service's client, for what can't be done without it. Fails with an `AuthFailure`. */
export async function signinClient() {
  const client = await authClient().catch(() => {
    // Its code couldn't be loaded.
    throw catalogueFailure('NETWORK_ERROR', 'auth_signin')
  })
  if (!client) throw authFailure('Auth not configured')
  return client
}
