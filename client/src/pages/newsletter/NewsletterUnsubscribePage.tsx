import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Unsubscribe from the newsletter', fr: 'Se désabonner de l’infolettre' }

export const NewsletterUnsubscribePage = () => <PlainPage title={TITLE} />
