/** The field that replaces the estimated land transfer tax, in every calculator about a home. */
export const LAND_TRANSFER_TAX_TEXTS = {
  label: { en: 'Land transfer tax (override)', fr: 'Taxe de bienvenue (remplacer)' },
  tip: {
    en: (estimate: string) =>
      `Leave blank for the automatic estimate by province${estimate}. Enter an amount for your municipality's exact figure.`,
    fr: (estimate: string) =>
      `Laissez vide pour l’estimation automatique selon la province${estimate}. Entrez un montant pour le chiffre exact de votre municipalité.`,
  },
}
