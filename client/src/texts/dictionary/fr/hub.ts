import type { TEXTS as ENGLISH } from '../en/hub'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'hub.netTip':
    'Taux marginal\u00a0: {{rate}}, soit l’impôt sur votre prochain dollar de revenu, fédéral et provincial. Ce n’est pas le taux derrière ce montant net, duquel on retire aussi les cotisations.',
  'hub.taxNote': 'Estimation {{year}} · fédéral + provincial + RPC + AE',
  'hub.taxNoteQC': 'Estimation {{year}} · fédéral (après abattement) + provincial + RRQ + AE + RQAP',
}
