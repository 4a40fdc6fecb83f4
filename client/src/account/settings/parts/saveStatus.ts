/** The state of saving one field. */
export type SaveStatus = 'idle' | 'saving' | 'ok' | 'error'
