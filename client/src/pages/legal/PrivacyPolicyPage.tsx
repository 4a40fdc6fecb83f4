import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Privacy policy', fr: 'Politique de confidentialité' }

export const PrivacyPolicyPage = () => <PlainPage title={TITLE} />
