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
  /** Typed to show that they mean it. */
  word: string
}

const CONFIRMATION = 'DISABLE'

/** An instant as a date-time field holds it. The offset is that of the day itself: the clocks may change until then. */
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
  /** Whether the reason was asked for. Where it wasn't, the one from before still holds. */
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
  ...(!row?.disabled && { was_on: true }),
})
