import type { GuideSource } from './guide'

const CRA = 'https://www.canada.ca/en/revenue-agency/services/tax/individuals/topics'
const ARC = 'https://www.canada.ca/fr/agence-revenu/services/impot/particuliers/sujets'

export const TFSA_PAGE: GuideSource = {
  url: { en: `${CRA}/tax-free-savings-account.html`, fr: `${ARC}/compte-epargne-libre-impot.html` },
  label: {
    en: 'Canada.ca — Tax-Free Savings Account (TFSA)',
    fr: 'Canada.ca — Compte d’épargne libre d’impôt (CELI)',
  },
}

export const RRSP_PAGE: GuideSource = {
  url: { en: `${CRA}/rrsps-related-plans.html`, fr: `${ARC}/reer-regimes-connexes.html` },
  label: {
    en: 'Canada.ca — Registered Retirement Savings Plan (RRSP)',
    fr: 'Canada.ca — Régime enregistré d’épargne-retraite (REER)',
  },
}

export const FHSA_PAGE: GuideSource = {
  url: {
    en: `${CRA}/first-home-savings-account.html`,
    fr: `${ARC}/compte-epargne-libre-impot-achat-premiere-propriete.html`,
  },
  label: {
    en: 'Canada.ca — First Home Savings Account (FHSA)',
    fr: 'Canada.ca — Compte d’épargne libre d’impôt pour l’achat d’une première propriété (CELIAPP)',
  },
}

export const DIVIDEND_CREDIT_PAGE: GuideSource = {
  url: {
    en: `${CRA}/about-your-tax-return/tax-return/completing-a-tax-return/deductions-credits-expenses/line-40425-federal-dividend-tax-credit.html`,
    fr: `${ARC}/tout-votre-declaration-revenus/declaration-revenus/remplir-declaration-revenus/deductions-credits-depenses/ligne-40425-credit-impot-federal-dividendes.html`,
  },
  label: {
    en: 'Canada.ca — Federal dividend tax credit (line 40425)',
    fr: 'Canada.ca — Crédit d’impôt fédéral pour dividendes (ligne 40425)',
  },
}

export const PENSION_SPLITTING_PAGE: GuideSource = {
  url: { en: `${CRA}/pension-income-splitting.html`, fr: `${ARC}/fractionnement-revenu-pension.html` },
  label: {
    en: 'Canada.ca — Pension income splitting',
    fr: 'Canada.ca — Fractionnement du revenu de pension',
  },
}

export const QUEBEC_RATES_PAGE: GuideSource = {
  url: {
    en: 'https://www.revenuquebec.ca/en/citizens/income-tax-return/completing-your-income-tax-return/income-tax-rates/',
    fr: 'https://www.revenuquebec.ca/fr/citoyens/declaration-de-revenus/produire-votre-declaration-de-revenus/taux-dimposition/',
  },
  label: { en: 'Revenu Québec — Income tax rates', fr: 'Revenu Québec — Taux d’imposition' },
}

export const MANAGING_DEBT_PAGE: GuideSource = {
  url: {
    en: 'https://www.canada.ca/en/financial-consumer-agency/services/debt.html',
    fr: 'https://www.canada.ca/fr/agence-consommation-matiere-financiere/services/dettes.html',
  },
  label: { en: 'Canada.ca (FCAC) — Managing debt', fr: 'Canada.ca (ACFC) — Gérer ses dettes' },
}
