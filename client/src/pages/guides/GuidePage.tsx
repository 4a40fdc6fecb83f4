import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Guide', fr: 'Guide' }

export const GuidePage = () => <PlainPage title={TITLE} />
