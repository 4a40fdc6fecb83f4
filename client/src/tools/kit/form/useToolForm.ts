import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ToolKey } from '../../../data/toolKeys'
import { bilingual } from '../../../lib/bilingual'
import { hasPreferencesConsent } from '../../../state/consent/consentRecord'
import { useCookieConsentOptional } from '../../../state/consent/cookieConsentContext'
import { onStorageIdentityChange } from '../../../state/identity/storageIdentity'
import { useLanguage } from '../../../state/language/LanguageProvider'
import { confirm } from '../../../state/questions/questions'
import {
  clearToolAutosave,
  clearToolConfig,
  clearToolSession,
  isToolAutosaveOn,
  readToolConfig,
  setToolAutosave,
} from '../../../state/toolStorage/toolStorage'
import { type FormFields, type FormValues, initialValues } from './fields'
import { createFormSaver } from './formSaver'
import { type FormOptions, openForm } from './openForm'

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
  /** Just saved, and switched off. */
  savedFlash: boolean
  /** The form came back from an earlier visit. */
  restoredBanner: boolean
  /** Figures of the profile that have changed since the form was saved. */
  sharedDiffs: Readonly<Record<string, true>>
  handleSaveToggle: () => void
  handleReset: () => void
  dismissBanner: () => void
}

export interface ToolField<T extends string = string> {
  value: T
  onChange: (value: T) => void
  /** For a value that was offered: the field shows where it went. */
  take: (value: T) => void
  /** Another object each time that the field took one. */
  taken: object | undefined
}

/**
 * A calculator's form: its values, how to change them, and all that has to do with keeping them between visits.
 * `fields` and `tool` stay the same for as long as the calculator is open.
 */
export function useToolForm<F extends FormFields>(tool: ToolKey, fields: F, options: FormOptions<F> = {}) {
  type Values = FormValues<F>
  const { language } = useLanguage()
  useCookieConsentOptional()
  const defaults: Values = { ...initialValues(fields), ...options.defaults }

  const [opened, setOpened] = useState(() => openForm(tool, fields, defaults, options))
  const [values, setValues] = useState(opened?.values ?? defaults)
  const [saver, setSaver] = useState(() => createFormSaver(tool, defaults, opened?.stored ?? null))
  const [isAutoSaveOn, setIsAutoSaveOn] = useState(() => isToolAutosaveOn(tool))
  const [savedFlash, setSavedFlash] = useState(false)
  const [isBannerDismissed, setIsBannerDismissed] = useState(false)
  /** The last field that took an offered value over. */
  const [taken, setTaken] = useState<{ name: keyof Values }>()
  /** Changes when the whole form was replaced. */
  const [revision, setRevision] = useState(0)

  // The account may still be on its way when the calculator opens.
  const openLate = useEffectEvent(() => {
    if (opened) {
      // Who has signed in since may have switched it off.
      setIsAutoSaveOn((isOn) => isOn && isToolAutosaveOn(tool))
      return
    }
    const late = openForm(tool, fields, defaults, options)
    if (!late) return
    setOpened(late)
    setSaver(createFormSaver(tool, defaults, late.stored))
    setIsAutoSaveOn(isToolAutosaveOn(tool))
    if (late.stored) setValues(late.values)
  })
  useEffect(() => onStorageIdentityChange(() => openLate()), [])

  const saveOptions = { isAutoSaveOn, shared: options.shared }
  const json = JSON.stringify(values)
  const report = useEffectEvent(() => {
    if (opened) saver.changed(values, saveOptions)
  })
  useEffect(() => {
    // Named for the reader of this effect: each change of the form is one.
    if (json) report()
  }, [json, saver])
  const latest = useRef({ values, saveOptions })
  useEffect(() => {
    latest.current = { values, saveOptions }
  })
  useEffect(() => () => saver.close(latest.current.values, latest.current.saveOptions), [saver])

  useEffect(() => {
    if (!savedFlash) return
    const timer = setTimeout(() => setSavedFlash(false), SAVED_FLASH_MS)
    return () => clearTimeout(timer)
  }, [savedFlash])

  const set = <K extends keyof Values>(name: K, value: Values[K]) =>
    setValues((current) => ({ ...current, [name]: value }))

  async function handleReset() {
    const hasSaved = isAutoSaveOn || readToolConfig(tool) !== null
    const text = TEXTS[language]
    const clearsAll = hasSaved && (await confirm({ ...text, tone: 'warning', locale: language }))
    setValues(defaults)
    setRevision((current) => current + 1)
    if (!clearsAll) return
    clearToolConfig(tool)
    clearToolAutosave(tool)
    clearToolSession(tool)
    saver.forget()
    setIsAutoSaveOn(false)
    setIsBannerDismissed(true)
  }

  const autoSave: ToolAutosaveHandle = {
    crossSessionAllowed: hasPreferencesConsent(),
    isAutoSaveOn,
    savedFlash,
    restoredBanner: (opened?.isFromEarlierVisit ?? false) && !isBannerDismissed,
    sharedDiffs: isBannerDismissed ? {} : (opened?.sharedDiffs ?? {}),
    handleSaveToggle() {
      saver.saveNow(values, { ...saveOptions, isAutoSaveOn: true })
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
    /** One field, to be spread onto its control. */
    field: <K extends keyof Values>(name: K): ToolField<Values[K]> => ({
      value: values[name],
      onChange: (value) => set(name, value),
      take(value) {
        set(name, value)
        setTaken({ name })
      },
      taken: taken?.name === name ? taken : undefined,
    }),
    revision,
    /** Nothing was restored: the calculator may take figures from the profile. */
    wasFreshVisit: opened !== null && opened.stored === null,
    autoSave,
  }
}

export type ToolForm<F extends FormFields> = ReturnType<typeof useToolForm<F>>
