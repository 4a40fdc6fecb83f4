import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Confirm your sign-in', fr: 'Confirmer votre connexion' }

export const AuthConfirmPage = () => <PlainPage title={TITLE} />
