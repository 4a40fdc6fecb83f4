import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Terms of use', fr: 'Conditions d’utilisation' }

export const TermsOfUsePage = () => <PlainPage title={TITLE} />
