import { APP_VERSION, PUBLIC_SITE_ORIGIN } from '../../data/buildSettings'
import { STORAGE_KEYS } from '../../data/storageKeys'
import { phoneBridge } from '../../services/hosts/phoneBridge'
import { readJson, readKey, safeLocalStorage, writeKey } from '../../services/storage/browserStorage'
import { isNewerVersion, readBundleVersion, VERSION_FEED_PATH } from './versions'

// The phone app contains a copy of the site, and downloads newer ones by itself. The log shows what it did.

export interface OtaLogEntry {
  ts: string
  msg: string
}

const MAX_LOG_ENTRIES = 20

export function otaLog(msg: string) {
  console.log(`[OTA] ${msg}`)
  const storage = safeLocalStorage()
  const stored =
    readKey(storage, STORAGE_KEYS.updateLog) === null ? [] : readJson(storage, STORAGE_KEYS.updateLog)
  if (!Array.isArray(stored)) return
  const entry: OtaLogEntry = { ts: new Date().toISOString(), msg }
  writeKey(storage, STORAGE_KEYS.updateLog, JSON.stringify([...stored, entry].slice(-MAX_LOG_ENTRIES)))
}

async function fetchBundle(version: string, sha256: unknown, signature: unknown) {
  if (typeof sha256 !== 'string' || typeof signature !== 'string') {
    throw new Error(`The bundle ${version} is not signed.`)
  }
  otaLog(`Downloading ${version}...`)
  // The phone refuses a bundle that doesn't match its checksum and signature.
  const bundle = await phoneBridge.downloadBundle({
    url: `${PUBLIC_SITE_ORIGIN}/bundle.zip`,
    version,
    checksum: sha256,
    signature,
  })
  otaLog(`Downloaded: ${JSON.stringify(bundle).slice(0, 200)}`)
  await phoneBridge.queueBundle(bundle.id)
  otaLog(`Queued ${version} — applies when the app is next backgrounded, or at the next launch`)
}

async function update() {
  await phoneBridge.confirmBundle()
  otaLog('notifyAppReady OK')

  const queued = await phoneBridge.queuedBundle()
  if (queued && queued.status !== 'error' && queued.id !== (await phoneBridge.currentBundle()).id) {
    otaLog(`Applying ${queued.version} queued last session`)
    await phoneBridge.switchToBundle(queued.id)
    return
  }
  const { status, body } = await phoneBridge.getJson(PUBLIC_SITE_ORIGIN + VERSION_FEED_PATH)
  if (status !== 200) return otaLog(`Fetch failed: HTTP ${status}`)
  const { version, sha256, signature } = readBundleVersion(body)
  otaLog(`Server version: ${version}`)
  if (isNewerVersion(version, APP_VERSION)) await fetchBundle(version, sha256, signature)
  else if (version === APP_VERSION) otaLog(`Up to date (${APP_VERSION})`)
  else otaLog(`Holding ${APP_VERSION} — server offers ${version}, not newer`)
}

/** Runs at each start of the phone app, in the background. */
export async function runOtaUpdate() {
  otaLog(`Boot v${APP_VERSION} — checking for updates`)
  try {
    await update()
  } catch (error) {
    otaLog(`ERROR: ${error instanceof Error ? error.message : String(error)}`)
  }
}
