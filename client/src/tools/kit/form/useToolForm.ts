import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ToolKey } from '../../../data/toolKeys'
import { bilingual } from '../../../lib/bilingual'
import { onConsentChange } from '../../../state/consent/consentChanges'
import { hasPreferencesConsent } from '../../../state/consent/consentRecord'
import { useCookieConsentOptional } from '../../../state/consent/cookieConsentContext'
import { onStorageIdentityChange } from '../../../state/identity/storageIdentity'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { ask } from '../../../state/questions/questions'
import {
  clearToolAutosave,
  clearToolConfig,
  clearToolSession,
  isToolAutosaveOn,
  readKeptForm,
  readToolConfig,
  renewToolConfig,
  setToolAutosave,
  type ToolRecord,
} from '../../../state/toolStorage/toolStorage'
import { type FormFields, type FormValues, initialValues, storedRecord } from './fields'
import { createFormSaver } from './formSaver'
import { type FormOptions, type FormOrigin, isMuchNewer, type OpenedForm, openForm } from './openForm'

const SAVED_FLASH_MS = 2000

const TEXTS = bilingual({
  title: { en: 'Reset', fr: 'Réinitialiser' },
  message: { en: 'Also clear saved data?', fr: 'Effacer aussi les données sauvegardées\u00a0?' },
  confirmLabel: { en: 'Clear all', fr: 'Tout effacer' },
  cancelLabel: { en: 'Form only', fr: 'Formulaire seulement' },
})

/** What the header and the banners need to know about saving. */
export interface ToolAutosaveHandle {
  /** The person lets the browser keep forms for later visits. */
  crossSessionAllowed: boolean
  isAutoSaveOn: boolean
  /** True for a moment after the form was saved. */
  savedFlash: boolean
  /** The form came back from an earlier visit. */
  restoredBanner: boolean
  /** Figures of the profile that have changed since the form was saved. */
  sharedDiffs: Readonly<Record<string, true>>
  handleSaveToggle: () => void
  handleReset: () => void
  dismissBanner: () => void
}

export interface ToolField<T = string> {
  value: T
  /** The value that a reset or the field's clear button restores. */
  initial: T
  onChange: (value: T) => void
  /** Accepts a suggested value, and highlights the field. */
  take: (value: T) => void
  /** A new object each time that a suggested value was accepted. */
  taken: object | undefined
}

/**
 * A calculator's form: its values, how to change them, and all that has to do with keeping them between visits.
 * `fields` and `tool` stay the same for as long as the calculator is open.
 */
export function useToolForm<F extends FormFields>(tool: ToolKey, fields: F, options: FormOptions<F> = {}) {
  type Values = FormValues<F>
  const { language } = useLanguage()
  // Draws the form again when the person answers about cookies: whether it can be saved is read from storage below.
  useCookieConsentOptional()
  const defaults: Values = { ...initialValues(fields), ...options.defaults }
  const settled = (next: Values, before: Values | null): Values => ({
    ...next,
    ...options.rules?.(next, before),
  })
  const follows = options.follows ?? []
  /** A field that only follows the profile isn't stored, since the profile may have changed by the next visit. */
  const toRecord = (next: Values, following: readonly (keyof F)[]): ToolRecord => ({
    ...storedRecord(fields, next),
    ...Object.fromEntries(following.map((name) => [name, undefined])),
  })
  const createSaver = (origin: FormOrigin | null) =>
    createFormSaver(tool, toRecord(defaults, follows), origin)
  const missingIn = (stored: ToolRecord | null | undefined) =>
    follows.filter((name) => stored?.[name as string] === undefined)

  const [opened, setOpened] = useState(() => openForm(tool, fields, defaults, options))
  const [values, setValues] = useState(() => settled(opened?.values ?? defaults, null))
  const [following, setFollowing] = useState<readonly (keyof F)[]>(() => missingIn(opened?.stored))
  const [saver, setSaver] = useState(() => createSaver(opened))
  const [isAutoSaveOn, setIsAutoSaveOn] = useState(() => isToolAutosaveOn(tool))
  const [savedFlash, setSavedFlash] = useState(false)
  const [isBannerDismissed, setIsBannerDismissed] = useState(false)
  /** The last field in which a suggested value was accepted. */
  const [taken, setTaken] = useState<{ name: keyof Values }>()
  /** Changes when the whole form was replaced. */
  const [revision, setRevision] = useState(0)

  const saveOptions = { isAutoSaveOn, shared: options.shared }
  const behind = following.filter((name) => values[name] !== defaults[name])
  if (behind.length > 0) {
    setValues({ ...values, ...Object.fromEntries(behind.map((name) => [name, defaults[name]])) })
  }
  const record = toRecord(values, following)
  const json = JSON.stringify(record)

  function replaceBy(next: OpenedForm<Values>) {
    saver.replace()
    setOpened(next)
    // Where nothing was restored, what was typed meanwhile is still there.
    setSaver(createSaver(next.stored ? next : { ...next, ...saver.inTab(record) }))
    setIsAutoSaveOn(isToolAutosaveOn(tool))
    if (!next.stored) return
    setValues(settled(next.values, null))
    setFollowing(missingIn(next.stored))
    setIsBannerDismissed(false)
  }

  // The account may still be loading when the calculator opens. Its own form then replaces an empty one; otherwise the
  // first change would be saved over it.
  const openLate = useEffectEvent(() => {
    // What no record holds stays as it was typed.
    const late = opened && !saver.isEmpty(record) ? null : openForm(tool, fields, values, options)
    if (opened && !late?.stored) {
      // The person who has signed in since may have switched saving off.
      const isStillOn = isAutoSaveOn && isToolAutosaveOn(tool)
      setIsAutoSaveOn(isStillOn)
      saver.takeAlong(record, { ...saveOptions, isAutoSaveOn: isStillOn })
      return
    }
    if (late) replaceBy(late)
  })
  useEffect(() => onStorageIdentityChange(() => openLate()), [])

  // The answer to the cookie question runs out once a year. As soon as it is yes again, the saved form is back.
  const joinSaved = useEffectEvent(() => {
    saver.followConsent()
    if (!opened || !saver.isApart() || !hasPreferencesConsent()) return
    const joined = openForm(tool, fields, values, options, saver.inTab(record))
    if (joined) replaceBy(joined)
  })
  useEffect(() => onConsentChange(() => joinSaved()), [])

  // A tab that stayed open for long must not bring its old figures back over those that were saved in another one.
  const takeNewer = useEffectEvent(() => {
    if (document.hidden || !opened || saver.isWaiting()) return
    if (!isMuchNewer(readKeptForm(tool), saver.changedAt())) return
    const newer = openForm(tool, fields, values, options, null)
    if (newer) replaceBy(newer)
  })
  useEffect(() => {
    const look = () => takeNewer()
    window.addEventListener('focus', look)
    document.addEventListener('visibilitychange', look)
    return () => {
      window.removeEventListener('focus', look)
      document.removeEventListener('visibilitychange', look)
    }
  }, [])

  useEffect(() => {
    if (opened) renewToolConfig(tool)
  }, [opened, tool])

  const report = useEffectEvent(() => {
    if (opened) saver.changed(record, saveOptions)
  })
  useEffect(() => {
    // `json` is a dependency so that this effect runs after each change of the form.
    if (json) report()
  }, [json, saver])
  const latest = useRef({ record, saveOptions, saver })
  useEffect(() => {
    latest.current = { record, saveOptions, saver }
  })
  useEffect(() => {
    // React doesn't unmount anything when a page is reloaded or left, so the form is saved here.
    window.addEventListener('pagehide', saver.flush)
    return () => {
      window.removeEventListener('pagehide', saver.flush)
      saver.close(latest.current.record, latest.current.saveOptions)
    }
  }, [saver])

  useEffect(() => {
    if (!savedFlash) return
    const timer = setTimeout(() => setSavedFlash(false), SAVED_FLASH_MS)
    return () => clearTimeout(timer)
  }, [savedFlash])

  const apply = (changed: Partial<Values>) => {
    setValues((current) => settled({ ...current, ...changed }, current))
    // Leaving a field reports its value again, even if nobody has typed.
    const isChanged = (name: keyof F) => name in changed && changed[name] !== values[name]
    if (following.some(isChanged)) setFollowing((names) => names.filter((name) => !isChanged(name)))
  }
  const change = (changed: Partial<Values>) => {
    const names = Object.keys(changed)
    if (names.some((name) => changed[name] !== values[name]))
      saver.typed(names.filter((name) => !Array.isArray(values[name])))
    apply(changed)
  }
  const set = <K extends keyof Values>(name: K, value: Values[K]) =>
    change({ [name]: value } as unknown as Partial<Values>)

  async function handleReset() {
    const hasSaved = isAutoSaveOn || readToolConfig(tool) !== null
    const clearsAll = hasSaved && (await ask({ ...TEXTS[language], tone: 'warning', locale: language }))
    if (clearsAll === null) return
    const empty = settled(defaults, null)
    setValues(empty)
    setFollowing(follows)
    setRevision((current) => current + 1)
    setIsBannerDismissed(true)
    // The question may have been open for a while.
    const current = latest.current.saver
    if (!clearsAll) return current.empty(toRecord(empty, follows))
    clearToolConfig(tool)
    clearToolAutosave(tool)
    clearToolSession(tool)
    current.forget()
    setIsAutoSaveOn(false)
  }

  const autoSave: ToolAutosaveHandle = {
    crossSessionAllowed: hasPreferencesConsent(),
    isAutoSaveOn,
    savedFlash,
    restoredBanner: (opened?.isFromEarlierVisit ?? false) && !isBannerDismissed,
    sharedDiffs: isBannerDismissed ? {} : (opened?.sharedDiffs ?? {}),
    handleSaveToggle() {
      saver.saveNow(record, { ...saveOptions, isAutoSaveOn: true })
      setToolAutosave(tool, !isAutoSaveOn)
      setIsAutoSaveOn(!isAutoSaveOn)
      setSavedFlash(isAutoSaveOn)
    },
    handleReset: () => void handleReset(),
    dismissBanner: () => setIsBannerDismissed(true),
  }
  return {
    values,
    set,
    /** Several fields at once. */
    change,
    /** The same, for changes that the calculator makes by itself: they don't count as typing. */
    prepare(changed: Partial<Values>) {
      saver.prepared(toRecord(settled({ ...values, ...changed }, values), following), record, fields)
      apply(changed)
    },
    /** The properties of one field, to be spread onto its control. */
    field: <K extends keyof Values>(name: K): ToolField<Values[K]> => ({
      value: values[name],
      initial: defaults[name],
      onChange: (value) => set(name, value),
      take(value) {
        set(name, value)
        setTaken({ name })
      },
      taken: taken?.name === name ? taken : undefined,
    }),
    revision,
    /** True once the saved form has been read. Before that, the account is still loading. */
    isOpen: opened !== null,
    /** Nothing was restored: the calculator may take figures from the profile. */
    wasFreshVisit: opened !== null && opened.stored === null,
    autoSave,
  }
}

export type ToolForm<F extends FormFields> = ReturnType<typeof useToolForm<F>>
