import { type AuthContextValue, GUEST, type Profile } from '../src/state/auth/authContext'

const base64url = (value: unknown) =>
  btoa(JSON.stringify(value)).replace(/\+/g, '-').replace(/\//g, '_').replace(/=/g, '')

/** A token with the form of a real one, but without a valid signature. */
export const fakeToken = (claims: { sub: string; [claim: string]: unknown }) =>
  [
    base64url({ alg: 'HS256', typ: 'JWT' }),
    base64url({ session_id: `session-${claims.sub}`, amr: [], ...claims }),
    'c2lnbmVk',
  ].join('.')

/** The account context of a signed-in person. */
export function signedIn(
  id = 'ada',
  profile: Profile = {},
  accessToken = fakeToken({ sub: id }),
): AuthContextValue {
  const user = { id, email: `${id}@example.ca` }
  return {
    ...GUEST,
    user,
    session: { access_token: accessToken, user },
    profile: { username: id, email: user.email, ...profile },
    isGuest: false,
    hasFeature: () => true,
  }
}
