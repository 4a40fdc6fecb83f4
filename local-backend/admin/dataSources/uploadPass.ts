import { randomBytes } from 'node:crypto'
import type { Backend } from '../../app'
import { Refusal } from '../../refusal'
import { hashToken } from '../../signIn/oneTimeTokens'

const LIFE_MS = 3_600_000

interface KeptPass {
  hash: string
  until: number
  operator: string
}

/** Lets the fetch script bring its results without its operator's session. There is one at a time. */
export const manageUploadPass = ({ store, now, signIn }: Pick<Backend, 'store' | 'now' | 'signIn'>) => ({
  /** Creates a pass, which ends the former one. */
  issue(operator: string) {
    const pass = randomBytes(32).toString('base64url')
    const kept: KeptPass = { hash: hashToken(pass), until: now() + LIFE_MS, operator }
    store.put('settings', 'upload-pass', kept)
    return pass
  },
  /** Returns the operator to whom the pass was given. They must still be an operator. */
  require(pass: string | undefined) {
    const known = store.get<KeptPass>('settings', 'upload-pass')
    const isGood = pass && known?.hash === hashToken(pass) && now() < known.until
    if (!isGood || !signIn.accounts.find(known.operator)?.isOperator) {
      throw new Refusal(401, 'AUTH_REQUIRED', 'This script’s pass is over: download the script again.')
    }
    return known.operator
  },
})
