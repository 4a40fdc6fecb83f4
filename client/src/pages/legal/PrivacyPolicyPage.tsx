import { LegalPage } from './LegalPage'
import { PRIVACY_POLICY } from './privacy/policy'

const DESCRIPTION = {
  en: 'How Talvo handles your personal data, financial information, and analytics — PIPEDA and Quebec Law 25 compliant.',
  fr: 'Comment Talvo gère vos données personnelles et financières — conforme à la Loi sur la protection des renseignements personnels et à la Loi 25 du Québec.',
}

export const PrivacyPolicyPage = () => (
  <LegalPage document="privacy" description={DESCRIPTION} sections={PRIVACY_POLICY} />
)
