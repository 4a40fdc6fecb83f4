import { LegalPage } from './LegalPage'
import { TERMS_OF_USE } from './terms/terms'

const DESCRIPTION = {
  en: 'The terms that govern your use of Talvo, its Canadian personal-finance tools and its portfolio tracker.',
  fr: 'Les conditions qui régissent l’utilisation de Talvo, de ses outils canadiens de finances personnelles et de son suivi de portefeuille.',
}

export const TermsOfUsePage = () => (
  <LegalPage document="terms" description={DESCRIPTION} sections={TERMS_OF_USE} />
)
