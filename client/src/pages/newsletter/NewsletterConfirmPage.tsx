import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Confirm your newsletter subscription', fr: 'Confirmer votre abonnement à l’infolettre' }

export const NewsletterConfirmPage = () => <PlainPage title={TITLE} />
