import { ConsentSettings } from '../../blocks/consent/ConsentSettings'
import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Cookies and storage', fr: 'Témoins et stockage' }

export const CookiesPage = () => (
  <PlainPage title={TITLE}>
    <ConsentSettings />
  </PlainPage>
)
