import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Choose a new password', fr: 'Choisir un nouveau mot de passe' }

export const ResetPasswordPage = () => <PlainPage title={TITLE} />
