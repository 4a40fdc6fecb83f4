import type { MaintenanceNotice } from '../../data/controls'
import type { ControlOff, ControlRow } from '../../data/wire/admin/controls'

/** What an operator types when something goes out of service. */
export interface ControlFields {
  messageEn: string
  messageFr: string
  /** "2025-03-01T09:30" on this device's clock; empty when nobody knows. */
  backBy: string
  level: MaintenanceNotice['level']
  reason: string
  /** A word that has to be typed as a confirmation. */
  word: string
}

const CONFIRMATION = 'DISABLE'

/**
 * Formats a time for a date-time field, with the time zone's offset on that day: the clocks may have changed until
 * then.
 */
export function toDatetimeLocal(instant: string | null | undefined): string {
  const date = new Date(instant ?? '')
  if (Number.isNaN(date.getTime())) return ''
  return new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 16)
}

export const fieldsOf = (row: ControlRow | undefined): ControlFields => ({
  messageEn: row?.message_en ?? '',
  messageFr: row?.message_fr ?? '',
  backBy: toDatetimeLocal(row?.eta),
  level: row?.level === 'hard' ? 'hard' : 'soft',
  reason: '',
  word: '',
})

export const isConfirmed = ({ word, reason }: ControlFields) =>
  word.trim().toUpperCase() === CONFIRMATION && reason.trim() !== ''

interface Circumstances {
  isMaintenance: boolean
  /** True if the form asked for a reason. If it didn't, the former reason stays. */
  asksReason: boolean
  row: ControlRow | undefined
}

export const toRequest = (
  fields: ControlFields,
  { isMaintenance, asksReason, row }: Circumstances,
): ControlOff => ({
  disabled: true,
  message_en: fields.messageEn.trim() || null,
  message_fr: fields.messageFr.trim() || null,
  eta: fields.backBy ? new Date(fields.backBy).toISOString() : null,
  ...(isMaintenance && { level: fields.level }),
  reason: asksReason ? fields.reason.trim() || null : (row?.reason ?? null),
})
