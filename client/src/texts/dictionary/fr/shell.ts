import type { TEXTS as ENGLISH } from '../en/shell'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'nav.portfolio': 'Portefeuille',
  'nav.tools': 'Outils',

  'tools.back': 'Retour',
  'tools.save': 'Sauvegarder',
  'tools.reset': 'Réinitialiser',
  'tools.saved': 'Sauvegardé',
  'tools.autoSaveOn': 'Sauvegarde auto',
  'tools.restoredBanner': 'Restauré à partir de la dernière session',
  'tools.restoredClear': 'Effacer',
  'tools.mortgage': 'Calculateur hypothécaire',
  'tools.debt': 'Remboursement de dettes',
  'tools.savings': 'Épargne composée',
  'tools.budget': 'Planificateur budgétaire',
  'tools.car': 'Calculateur automobile',
  'tools.fire': 'Calculateur de retraite',
  'tools.registered': 'CELI · REER · CELIAPP',
  'tools.goal': 'Planificateur d’objectifs',
  'tools.rentbuy': 'Acheter ou louer',
  'tools.debtinvest': 'Rembourser ou investir',
  'tools.capgains': 'Gain en capital immobilier',
  'tools.networth': 'Valeur nette',
  'tools.inflation': 'Inflation',
  'tools.payroll': 'Estimateur de paie',
  'tools.drawdown': 'Plan de retraits',

  'field.unit.dollars': 'Montant en dollars. Activer pour passer au pourcentage.',
  'field.unit.percent': 'Montant en pourcentage. Activer pour passer aux dollars.',
  'field.line.otherUnit': 'Soit {{value}}',
  'field.line.noBasePrice': '{{pct}}\u00a0% du prix · ajoutez le prix',

  'seo.landing.title': 'Talvo — Calculateurs de finance canadiens gratuits',
  'seo.landing.description':
    'Acheter ou louer? Rembourser ou investir? Calcule tes vrais chiffres — CELI, REER, CELIAPP, assurance SCHL, paie au Québec. Gratuit, sans pubs.',
  'seo.faq.title': 'FAQ — Talvo, finances personnelles canadiennes',
  'seo.privacy.title': 'Politique de confidentialité — Talvo Finance',
  'seo.terms.title': 'Conditions d’utilisation — Talvo Finance',
  'seo.score.title': 'Bilan de santé financière — Quiz gratuit bilingue (Talvo)',

  'legal.privacyPolicy': 'Politique de confidentialité',
  'legal.termsOfUse': 'Conditions d’utilisation',
  'legal.lastUpdated': 'Dernière mise à jour\u00a0: décembre 2026',

  'footer.product': 'Produit',
  'footer.legal': 'Mentions légales',
  'footer.openApp': 'Ouvrir l’app',
  'footer.noAdvice': 'Aucun conseil financier fourni.',
}
