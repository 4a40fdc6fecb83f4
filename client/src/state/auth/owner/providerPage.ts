import type { GoTrueClient } from '@supabase/auth-js'
import { OAUTH_QUERY_PARAMS } from '../../../services/auth/signinHost'
import type { OAuthProvider } from '../authContext'
import { catalogueFailure } from './failure'

/** The address of the provider's own sign-in page, to be opened outside this page. */
export async function providerPage(client: GoTrueClient, provider: OAuthProvider, redirectTo: string) {
  const options = { redirectTo, skipBrowserRedirect: true, queryParams: OAUTH_QUERY_PARAMS }
  const { data, error } = await client.signInWithOAuth({ provider, options })
  if (error) throw catalogueFailure('UPSTREAM_ERROR', 'auth_signin')
  return data.url
}
