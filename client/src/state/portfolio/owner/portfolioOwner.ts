import { STORAGE_KEYS } from '../../../data/storageKeys'
import { isRecord } from '../../../lib/record'
import { createStore } from '../../../lib/store'
import {
  readJson,
  readKey,
  removeKey,
  safeLocalStorage,
  writeKey,
} from '../../../services/storage/browserStorage'
import { dropLateWrite, settleLateWrite, writeAfterPaint } from '../../../services/storage/lateWrites'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import { toast } from '../../toasts/toasts'
import {
  activePortfolio,
  changePortfolio,
  defaultPortfolioState,
  isLive,
  withoutOldRemovals,
} from '../collection'
import { hasSameContent } from '../signature'
import {
  LEGACY_HOLDINGS_KEY,
  loadPortfolioCollection,
  mendCollection,
  PORTFOLIOS_STORAGE_KEY,
  savePortfolioCollection,
} from '../storedCollection'
import { markPortfolioDirty } from '../syncMarks'
import type { Holding, PortfolioCollection } from '../types'
import { changeSince, withChange } from '../unsavedChange'
import { keepUnsaved } from './keepUnsaved'
import { rememberSaves, savesIn, withKnownRows, withSave } from './knownSaves'
import { isLeftBehind, isTextLeftBehind, ownerMark, personOnDevice, removeLeftBehind } from './leftBehind'
import { watchOverwrittenSaves } from './overwrittenSaves'
import { tellUnreadable } from './unreadableNotice'

const NOT_SAVED = {
  en: 'Your device’s storage is full or switched off: changes to your portfolios last only until this page closes. Free some space, then change anything to save again.',
  fr: 'L’espace de stockage de votre appareil est plein ou désactivé\u00a0: vos changements ne dureront que jusqu’à la fermeture de cette page. Libérez de l’espace, puis changez quelque chose pour enregistrer de nouveau.',
}

function read(): PortfolioCollection {
  const storage = safeLocalStorage()
  if (storage) removeLeftBehind(storage)
  const { portfolios, activeId } = storage ? loadPortfolioCollection(storage) : defaultPortfolioState()
  return { portfolios, activeId }
}

function withNotedChange(stored: PortfolioCollection) {
  const noted = readJson(safeLocalStorage(), STORAGE_KEYS.unsavedPortfolios)
  return isRecord(noted) && isLeftBehind(noted.owner) ? stored : withChange(stored, noted)
}

/** Returns what is stored now: in a full storage, old removed portfolios are left out. Null when the browser refuses. */
function write<Content extends PortfolioCollection>(collection: Content): Content | null {
  const storage = safeLocalStorage()
  const { holdings } = activePortfolio(collection)
  const store = (content: Content) => {
    let isStored = false
    savePortfolioCollection(content, (key, text) => {
      isStored = writeKey(storage, key, text)
    })
    return isStored ? content : null
  }
  let stored = store(collection)
  if (!stored) {
    const noted = readKey(storage, STORAGE_KEYS.unsavedPortfolios)
    // Both are copies of what the collection contains. On a new device, the note of the latest change is just as long.
    for (const copy of [LEGACY_HOLDINGS_KEY, STORAGE_KEYS.unsavedPortfolios]) {
      removeKey(storage, copy)
      stored ??= store(collection)
    }
    stored ??= store(withoutOldRemovals(collection))
    if (!stored && noted !== null) writeKey(storage, STORAGE_KEYS.unsavedPortfolios, noted)
  }
  // The assistant reads the active holdings from here.
  if (stored && holdings.length > 0) {
    writeAfterPaint(LEGACY_HOLDINGS_KEY, () =>
      writeKey(storage, LEGACY_HOLDINGS_KEY, JSON.stringify(holdings)),
    )
  }
  return stored
}

/** A portfolio counts as changed only if the holdings themselves changed, not their prices. */
export function withHoldings(
  collection: PortfolioCollection,
  portfolioId: string,
  update: (holdings: readonly Holding[]) => readonly Holding[],
  onEdited: () => void = () => {},
): PortfolioCollection {
  const portfolio = collection.portfolios.find(({ id }) => id === portfolioId)
  if (!portfolio) return collection
  const { id, holdings } = portfolio
  const next = update(holdings)
  if (next === holdings) return collection
  const changed = changePortfolio(collection, id, (before) => ({ ...before, holdings: [...next] }))
  if (hasSameContent(next, holdings)) return changed
  onEdited()
  return markPortfolioDirty(changed, id, Date.now())
}

/** Keeps the portfolios while the application runs: in memory, and in the device's storage after each change. */
export function createPortfolioOwner(onEdit: (isWholePortfolio: boolean) => void = () => {}) {
  /** The collection in storage, as far as this page knows. */
  let saved = read()
  const saves = rememberSaves()
  function storedText() {
    const text = readKey(safeLocalStorage(), PORTFOLIOS_STORAGE_KEY)
    return isTextLeftBehind(text) ? null : text
  }
  saves.keep(savesIn(storedText())[0], saved)
  const collection = createStore(withNotedChange(saved))
  let person = personOnDevice()
  /** The id of the message that the storage refuses to save. */
  let warning: number | null = null

  /** When a guest signs in, the guest's portfolios belong to that person from then on. */
  function claim() {
    person ??= personOnDevice()
  }

  /** Whether the stored text comes from another tab and hasn't been read here yet. */
  function isSavedElsewhere() {
    const [latest] = savesIn(storedText())
    return latest !== undefined && !saves.has(latest)
  }

  function save() {
    // The person has just signed out in another tab, and this page will be told in a moment.
    if (person !== null && person !== personOnDevice()) return
    dropLateWrite(PORTFOLIOS_STORAGE_KEY)
    if (isSavedElsewhere()) takeIn(false, collection.get().activeId)
    const current = collection.get()
    const next = withSave(saves.newName(), ownerMark(), current, storedText())
    const stored = write(next)
    if (stored) {
      saved = stored === next ? current : { ...current, portfolios: stored.portfolios }
      saves.keep(next.saves[0], saved)
      collection.set(saved)
      claim()
      removeKey(safeLocalStorage(), STORAGE_KEYS.unsavedPortfolios)
      if (warning !== null) toast.dismiss(warning)
      warning = null
    } else {
      warning ??= toast.error(NOT_SAVED[storedLanguage()], { durationMs: 0 })
    }
  }

  function change(update: (current: PortfolioCollection) => PortfolioCollection): boolean {
    const before = collection.get()
    const next = update(before)
    if (next === before) return false
    const entered = JSON.stringify({ ...changeSince(saved, next), owner: ownerMark() })
    writeKey(safeLocalStorage(), STORAGE_KEYS.unsavedPortfolios, entered)
    collection.set(next)
    writeAfterPaint(PORTFOLIOS_STORAGE_KEY, save)
    return true
  }

  /** Changes the holdings of the active portfolio, or of a given one. */
  const changeHoldings = (
    update: (holdings: readonly Holding[]) => readonly Holding[],
    portfolioId = activePortfolio(collection.get()).id,
  ): boolean => {
    let isEdited = false
    const isChanged = change((current) =>
      withHoldings(current, portfolioId, update, () => {
        isEdited = true
      }),
    )
    if (isEdited) onEdit(false)
    return isChanged
  }

  /**
   * Shows what is stored now, together with this page's unsaved changes, unless the stored portfolios belong to another
   * person. With `activeId`, that portfolio stays on the screen. `withLastChange` is for when the whole collection was
   * replaced. Returns whether something is left to save.
   */
  function takeIn(withLastChange: boolean, activeId?: string): boolean {
    const [here, owner] = [collection.get(), personOnDevice()]
    // Otherwise, reading the key would first write this page's text over the one that is to be read.
    dropLateWrite(PORTFOLIOS_STORAGE_KEY)
    const text = storedText()
    if (withLastChange) saves.forget()
    const before = saves.commonWith(text) ?? saved
    const hasUnsaved = here !== before && (person === null || person === owner)
    person = owner
    const device = withKnownRows(read(), saved)
    const latest = withLastChange ? withNotedChange(device) : device
    const next = hasUnsaved ? keepUnsaved(latest, here, before) : latest
    const isStillThere = next.portfolios.some((portfolio) => portfolio.id === activeId && isLive(portfolio))
    const shown = activeId && isStillThere ? { ...next, activeId } : next
    const isSaved = !hasUnsaved && latest === device
    saved = isSaved ? shown : device
    saves.keep(savesIn(text)[0], saved)
    collection.set(shown)
    return !isSaved
  }

  function reread(withLastChange: boolean, activeId?: string) {
    if (takeIn(withLastChange, activeId)) writeAfterPaint(PORTFOLIOS_STORAGE_KEY, save)
    tellUnreadable()
  }

  const overwritten = watchOverwrittenSaves((text, common) => {
    const theirs = person === personOnDevice() ? mendCollection(JSON.parse(text)) : null
    if (theirs && change((current) => keepUnsaved(current, theirs, common))) onEdit(false)
  })

  return {
    collection,
    claim,
    change,
    changeHoldings,
    /** For changes to whole portfolios, such as a new or a renamed one. */
    changePortfolios(update: (current: PortfolioCollection) => PortfolioCollection) {
      if (change(update)) onEdit(true)
    },
    /** Another tab has saved. Its last unsaved change is left to that tab: otherwise both would store it in turn. */
    followStorage({ key, newValue }: Pick<StorageEvent, 'key' | 'newValue'>) {
      if (key !== PORTFOLIOS_STORAGE_KEY || !newValue) return
      // It has replaced what this page had stored.
      if (isTextLeftBehind(newValue)) return save()
      reread(false, collection.get().activeId)
      const [latest] = savesIn(newValue)
      if (latest) overwritten.note(newValue, saves.has(latest), saves.commonWith(newValue))
    },
    /** The stored portfolios now belong to another person, or were restored. */
    reopen() {
      overwritten.forget()
      reread(true)
    },
    /**
     * To be called before and after work that only one tab may do at a time. It reads what other tabs have saved, and
     * saves what this one has changed.
     */
    settle() {
      settleLateWrite(PORTFOLIOS_STORAGE_KEY)
      if (isSavedElsewhere()) reread(false, collection.get().activeId)
    },
    /** Tries again to save what the storage refused, or what a crash interrupted. */
    saveAgain: () => {
      if (collection.get() !== saved) save()
    },
  }
}

export type PortfolioOwner = ReturnType<typeof createPortfolioOwner>
