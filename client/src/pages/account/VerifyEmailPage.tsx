import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Confirm your email address', fr: 'Confirmer votre adresse courriel' }

export const VerifyEmailPage = () => <PlainPage title={TITLE} />
