import { STORAGE_KEYS } from '../../../data/storageKeys'
import { textHash } from '../../../lib/textHash'
import { readJson, readKey, safeLocalStorage, writeKey } from '../../../services/storage/browserStorage'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { toast } from '../../toasts/toasts'
import { isMendedWhole } from '../storedCollection'

const TEXTS = {
  en: {
    message: 'Some of your stored portfolio data is damaged and can’t be shown. Download it to keep it safe.',
    download: 'Download',
  },
  fr: {
    message:
      'Une partie des données de vos portefeuilles est endommagée et ne peut pas être affichée. Téléchargez-la pour la conserver.',
    download: 'Télécharger',
  },
}

async function download(text: string) {
  const { saveFile } = await import('../../../services/files/saveFile')
  const file = new Blob([text], { type: 'application/json' })
  const { ok } = await saveFile(file, 'talvo-portfolios-damaged.json')
  if (!ok) offerDownload(text)
}

function offerDownload(text: string) {
  const { message, download: actionLabel } = TEXTS[storedLanguage()]
  toast.error(message, { durationMs: 0, actionLabel, retry: () => void download(text) })
}

/** Tells the person, once, that a stored text couldn't be read and was kept. */
export function tellUnreadable() {
  const storage = safeLocalStorage()
  const text = readKey(storage, STORAGE_KEYS.unreadablePortfolios)
  if (!text || isMendedWhole(readJson(storage, STORAGE_KEYS.unreadablePortfolios))) return
  const mark = String(textHash(text))
  if (readKey(storage, STORAGE_KEYS.unreadableTold) === mark) return
  writeKey(storage, STORAGE_KEYS.unreadableTold, mark)
  offerDownload(text)
}
