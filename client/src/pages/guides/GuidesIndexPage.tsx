import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Guides', fr: 'Guides' }

export const GuidesIndexPage = () => <PlainPage title={TITLE} />
