/*
 * Tells people how long their data is kept and what they can demand about it, as two sections that
 * policy.ts lists one after the other. They depend on each other in substance: the right to
 * deletion in section 7 leads to the outcome described under deleted accounts in section 6, and so
 * may a withdrawal of consent that requires closing the account. A change to what deletion does
 * therefore has to hold in both.
 */
import { type LegalSection, PRIVACY_MAIL } from '../legalDocument'

/**
 * The only block is an array, with no lead-in, so each item is complete in itself and opens with
 * its own bold label. The periods are written out in the text of both languages: a new one must be
 * entered twice, and changes only what is promised, not what is purged. Deleting an account and
 * removing a portfolio are kept apart on purpose of meaning: the first is immediate and final,
 * while a portfolio removed today can come back for 15 days, and its hidden copy on a device can
 * outlast the purge on the servers.
 */
export const RETENTION: LegalSection = {
  number: '6',
  title: { en: 'How long we keep data', fr: 'Conservation des données' },
  blocks: [
    [
      {
        en: '**Active accounts.** We keep your data for as long as your account is active.',
        fr: '**Comptes actifs.** Nous gardons vos données tant que votre compte est actif.',
      },
      {
        en: '**Deleted accounts.** When you delete your account, your profile, portfolio data, financial profile, preferences and error logs are deleted permanently and immediately. This can’t be undone.',
        fr: '**Comptes supprimés.** Quand vous supprimez votre compte, votre profil, vos données de portefeuille, votre profil financier, vos préférences et vos journaux d’erreurs sont supprimés définitivement et immédiatement. C’est irréversible.',
      },
      {
        en: '**Removed portfolios.** A portfolio that you remove is not erased at once. It is marked as removed and can come back for 15 days, with “Undo” or, if it was synced, by being restored automatically. Then it is purged permanently from our servers. On a device where you had it, a hidden copy stays until you sign out or clear the site’s data.',
        fr: '**Portefeuilles retirés.** Un portefeuille que vous retirez n’est pas effacé tout de suite. Il est marqué comme retiré et peut revenir pendant 15 jours, avec «\u00a0Annuler\u00a0» ou, s’il était synchronisé, par une restauration automatique. Il est ensuite effacé définitivement de nos serveurs. Sur un appareil où vous l’aviez, une copie masquée reste jusqu’à ce que vous vous déconnectiez ou effaciez les données du site.',
      },
      {
        en: '**Error logs.** We keep system error logs for up to 30 days to find faults. After that an administrator may purge them.',
        fr: '**Journaux d’erreurs.** Nous gardons les journaux d’erreurs du système jusqu’à 30 jours pour trouver les défauts. Un administrateur peut ensuite les effacer.',
      },
      {
        en: '**E-mail deliverability.** When an e-mail from the Service, such as a sign-up confirmation, bounces for good or is reported as spam, we record the address, so that we don’t keep writing to it and can find delivery problems. These records are kept for up to 12 months, then purged automatically.',
        fr: '**Livraison des courriels.** Quand un courriel du Service, comme une confirmation d’inscription, est refusé définitivement ou signalé comme pourriel, nous notons l’adresse, pour cesser de lui écrire et pour repérer les problèmes de livraison. Ces notes sont gardées jusqu’à 12 mois, puis effacées automatiquement.',
      },
    ],
  ],
}

export const RIGHTS: LegalSection = {
  number: '7',
  title: { en: 'Your rights under PIPEDA and Law 25', fr: 'Vos droits selon la LPRPDE et la Loi 25' },
  blocks: [
    { en: 'You have the right to:', fr: 'Vous avez droit\u00a0:' },
    [
      {
        en: '**Access:** see the personal information that we hold about you.',
        fr: '**À l’accès\u00a0:** consulter les renseignements personnels que nous détenons sur vous.',
      },
      {
        en: '**Correction:** have inaccurate information corrected.',
        fr: '**À la rectification\u00a0:** faire corriger les renseignements inexacts.',
      },
      {
        en: '**Deletion:** have your account and all data that belongs to it deleted.',
        fr: '**À la suppression\u00a0:** faire supprimer votre compte et toutes les données qui s’y rattachent.',
      },
      {
        en: '**Withdrawal:** withdraw your consent to processing, which may require closing your account.',
        fr: '**Au retrait\u00a0:** retirer votre consentement au traitement, ce qui peut exiger la fermeture de votre compte.',
      },
      {
        en: '**Portability:** get a copy of your data in a commonly used format.',
        fr: '**À la portabilité\u00a0:** obtenir une copie de vos données dans un format courant.',
      },
      {
        en: '**Automated decisions:** learn how the calculators that produce a probability or a score work, and ask a person to review the result (Law 25, Art. 12.1), on the [page about automated decisions](/about/automated-decisions).',
        fr: '**À des explications sur les décisions automatisées\u00a0:** savoir comment fonctionnent les calculateurs qui produisent une probabilité ou un score, et demander qu’une personne révise le résultat (Loi 25, art. 12.1), à la [page des décisions automatisées](/about/automated-decisions).',
      },
      {
        en: '**Complaint:** file a complaint with the Office of the Privacy Commissioner of Canada or with Quebec’s Commission d’accès à l’information.',
        fr: '**À la plainte\u00a0:** porter plainte au Commissariat à la protection de la vie privée du Canada ou à la Commission d’accès à l’information du Québec.',
      },
    ],
    {
      en: `To exercise any of these rights, write to ${PRIVACY_MAIL}.`,
      fr: `Pour exercer l’un de ces droits, écrivez à ${PRIVACY_MAIL}.`,
    },
  ],
}
