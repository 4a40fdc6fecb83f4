/** How the saving of one field stands. */
export type SaveStatus = 'idle' | 'saving' | 'ok' | 'error'
