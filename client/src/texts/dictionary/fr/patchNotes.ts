import type { TEXTS as ENGLISH } from '../en/patchNotes'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'patchNotes.title': 'Notes de version',
  'patchNotes.currentVersion': 'Version actuelle {{v}}',
  'patchNotes.close': 'Fermer',
  'patchNotes.kind.new': 'Nouveau',
  'patchNotes.kind.improved': 'Amélioré',
  'patchNotes.kind.fixed': 'Corrigé',
  'patchNotes.updatesOne': '1 mise à jour',
  'patchNotes.updatesMany': '{{n}} mises à jour',
}
