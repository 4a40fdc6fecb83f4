import { randomBytes } from 'node:crypto'
import type { Backend } from '../../app'
import { Refusal } from '../../refusal'
import { hashToken } from '../../signIn/oneTimeTokens'

const LIFE_MS = 3_600_000

/** Lets the fetch script bring its results without its operator's session. There is one at a time. */
export const manageUploadPass = ({ store, now }: Pick<Backend, 'store' | 'now'>) => ({
  /** The former one ends. */
  issue() {
    const pass = randomBytes(32).toString('base64url')
    store.put('settings', 'upload-pass', { hash: hashToken(pass), until: now() + LIFE_MS })
    return pass
  },
  require(pass: string | undefined) {
    const known = store.get<{ hash: string; until: number }>('settings', 'upload-pass')
    if (!pass || !known || known.hash !== hashToken(pass) || now() >= known.until) {
      throw new Refusal(401, 'AUTH_REQUIRED', 'This script’s pass is over: download the script again.')
    }
  },
})
