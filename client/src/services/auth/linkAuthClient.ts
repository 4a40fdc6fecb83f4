import type { GoTrueClient } from '@supabase/auth-js'
import { AUTH_SERVICE } from '../../data/buildSettings'

/**
 * For a link from an e-mail. Its session stays in this client's memory, and the rest of the application doesn't learn
 * of it: the link may belong to another account than the one that is signed in here.
 */
export async function createLinkAuthClient(): Promise<GoTrueClient | null> {
  const { url, publicKey } = AUTH_SERVICE
  if (!url) return null
  const library = await import('@supabase/auth-js')
  return new library.AuthClient({
    url,
    headers: { apikey: publicKey },
    // Clients with the same key wait for each other, even when they store nothing.
    storageKey: 'talvo_link',
    persistSession: false,
    autoRefreshToken: false,
    detectSessionInUrl: false,
  })
}
