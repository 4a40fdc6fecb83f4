// The codes of authenticator apps (RFC 6238), as all of them make them: six digits, new every 30 seconds.
import { createHmac, randomBytes } from 'node:crypto'

const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ234567'
const STEP_MS = 30_000
/** A clock may be half a minute off, and typing takes time. */
const TOLERATED_STEPS = [0, -1, 1]

/** 32 characters, which a person can type where no camera is at hand. */
export const newSecret = () => [...randomBytes(32)].map((byte) => ALPHABET[byte % 32]).join('')

function bytesOf(secret: string): Buffer {
  const bits = secret.replace(/./g, (letter) => ALPHABET.indexOf(letter).toString(2).padStart(5, '0'))
  return Buffer.from((bits.match(/.{8}/g) ?? []).map((byte) => Number.parseInt(byte, 2)))
}

function codeOfStep(secret: string, step: number): string {
  const counter = Buffer.alloc(8)
  counter.writeBigUInt64BE(BigInt(step))
  const hash = createHmac('sha1', bytesOf(secret)).update(counter).digest()
  const offset = (hash.at(-1) ?? 0) & 15
  return String((hash.readUInt32BE(offset) & 0x7fff_ffff) % 1_000_000).padStart(6, '0')
}

export const codeAt = (secret: string, nowMs: number) => codeOfStep(secret, Math.floor(nowMs / STEP_MS))

/** The step to which a code belongs; undefined for a wrong code. */
export function stepOfCode(secret: string, code: string, nowMs: number): number | undefined {
  const step = Math.floor(nowMs / STEP_MS)
  return TOLERATED_STEPS.map((off) => step + off).find((tried) => codeOfStep(secret, tried) === code)
}

/** The address in the QR code, which the app reads. */
export const setupAddress = (secret: string, email: string) =>
  `otpauth://totp/Talvo:${encodeURIComponent(email)}?secret=${secret}&issuer=Talvo&algorithm=SHA1&digits=6&period=30`
