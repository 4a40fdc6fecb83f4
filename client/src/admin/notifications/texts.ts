/** This tab is in English only. */
export const TEXTS = {
  title: 'User notifications',
  introBefore:
    'Messages that appear in the notification panel inside the app. Alert emails Talvo sends to itself live under ',
  introPlace: 'Infrastructure',
  views: 'View',
  compose: 'Compose',
  editing: 'Editing',
  history: 'History',

  restored: 'Restored an unsent draft.',
  discard: 'Discard it',
  type: 'Type',
  titleEn: 'Title (EN)',
  titleFr: 'Title (FR)',
  titleHintEn: 'New feature available!',
  titleHintFr: 'Nouvelle fonctionnalité!',
  bodyEn: 'Body (EN, optional)',
  bodyFr: 'Body (FR, optional)',
  bodyHintEn: 'Details…',
  bodyHintFr: 'Détails…',
  foldNote: (length: number) =>
    `Anything past three lines folds behind “Show more”, so the first line carries the message. Bodies over ${length} characters are flagged above.`,
  noTitle: '(no title yet)',
  now: 'now',
  folds: 'folds after 3 lines',

  send: 'Send notification',
  sending: 'Sending…',
  save: 'Save correction',
  saving: 'Saving…',
  clear: 'Clear',
  clearHint: 'Reset every field to its default',
  sent: (count?: number) => `Sent to ${count ?? '?'} users`,
  failed: (message: string) => `Error: ${message || 'Failed'}`,

  correcting: 'Correcting a sent broadcast',
  correctingHint: (date: string, count: number) =>
    `Sent ${date} to ${count} ${count === 1 ? 'user' : 'users'}. Everyone sees the correction within a minute, marked as edited.`,
  cancel: 'Cancel',
  remark: 'Mark unread again for everyone',
  remarkHint:
    'Off for a typo. On when the meaning changed and people need to see it again — the read count resets to zero.',
  corrected: 'Correction saved',
  replaceQuestion: {
    title: 'Replace what you have typed?',
    message: 'The composer holds a text that was never sent. Opening this broadcast replaces it for good.',
    confirmLabel: 'Replace',
    tone: 'warning',
  },
} as const

export const HISTORY_TEXTS = {
  list: 'Broadcasts',
  search: 'Search broadcasts',
  searchHint: 'Search titles and bodies…',
  clearSearch: 'Clear search',
  filter: 'Filter by type',
  allTypes: 'All types',
  clearFilters: 'Clear filters',
  failed: "Couldn't load broadcast history",
  failedHint: "The history endpoint didn't answer. This is not the same as having sent nothing.",
  noMatch: 'Nothing matches those filters',
  noMatchHint:
    'No broadcast matches the current search or filters. Clearing them brings the full history back.',
  none: 'No broadcasts sent yet',
  noneHint: 'Every broadcast sent from the composer shows up here with its sent and read counts.',

  expand: 'Expand',
  date: 'Date',
  type: 'Type',
  title: 'Title',
  sent: 'Sent',
  read: 'Read',
  actions: 'Actions',
  showHint: 'Show what was sent',
  hideHint: 'Hide details',
  show: (title: string) => `Show details for "${title}"`,
  hide: (title: string) => `Hide details for "${title}"`,
  edited: 'edited',
  editedHint: (time: string) => `Corrected ${time}`,
  unknownReads: 'Read count unavailable',
  correctHint: 'Correct this message',
  correct: (title: string) => `Edit broadcast "${title}"`,
  reuseHint: 'Start a new broadcast from this one',
  reuse: (title: string) => `Reuse broadcast "${title}" as a new message`,
  deleteHint: 'Delete broadcast',
  delete: (title: string) => `Delete broadcast "${title}"`,
  noBody: { en: 'No body', fr: 'Aucun corps' },
  times: (sent: string, corrected: string | null) =>
    `Sent ${sent}${corrected ? ` · corrected ${corrected}` : ''}`,

  deleteQuestion: (count: number) =>
    ({
      title: 'Delete broadcast?',
      message: `This removes the notification from all ${count} users — including those who haven't read it yet.`,
      confirmLabel: 'Delete',
      tone: 'danger',
    }) as const,
  deleted: 'Broadcast deleted',
  deleteFailed: 'Failed to delete',

  previous: 'Previous',
  next: 'Next',
  page: (current: number, pages: number) => `Page ${current} of ${pages}`,
  perPage: 'Per page',
}
