import type { Bilingual } from '../../lib/bilingual'

/** How a link came out, for its card. */
export interface LinkResult<Outcome = never> {
  /** "refused" is the link's fault, "failed" is not. */
  kind: 'done' | 'refused' | 'failed'
  heading: Bilingual
  text: Bilingual
  /**
   * Set if the same link may work a moment later. A reload wouldn't help, since the token has been removed from the
   * address.
   */
  tryAgain?: () => Promise<Outcome>
}

export const offlineResult = <Outcome>(tryAgain: () => Promise<Outcome>): LinkResult<Outcome> => ({
  kind: 'failed',
  heading: { en: 'No connection', fr: 'Pas de connexion' },
  text: {
    en: 'We couldn’t reach Talvo. Your link still works: check your connection, then try again.',
    fr: 'Impossible de joindre Talvo. Votre lien est toujours bon\u00a0: vérifiez votre connexion, puis réessayez.',
  },
  tryAgain,
})
