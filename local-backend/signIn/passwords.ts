import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto'

const HASH_BYTES = 32
const NO_SALT = Buffer.alloc(16)

/** What each guess costs: 16 MB and some hundredths of a second. */
const COST = 16_384

export interface Passwords {
  hash(password: string): Promise<string>
  /** Takes equally long for a wrong password, for an account without one and for an account that doesn't exist. */
  isRight(kept: string | null | undefined, password: string): Promise<boolean>
}

export function managePasswords(cost = COST): Passwords {
  const derive = (password: string, salt: Buffer) =>
    new Promise<Buffer>((resolve, reject) => {
      // Normalised, since another keyboard may type the same accent as different characters.
      scrypt(password.normalize('NFKC'), salt, HASH_BYTES, { N: cost }, (error, hash) =>
        error ? reject(error) : resolve(hash),
      )
    })
  return {
    async hash(password) {
      const salt = randomBytes(NO_SALT.length)
      return [salt, await derive(password, salt)].map((part) => part.toString('base64url')).join('.')
    },
    async isRight(kept, password) {
      const [salt, hash] = (kept ?? '').split('.').map((part) => Buffer.from(part, 'base64url'))
      const derived = await derive(password, kept && salt ? salt : NO_SALT)
      return hash !== undefined && hash.length === HASH_BYTES && timingSafeEqual(hash, derived)
    },
  }
}
