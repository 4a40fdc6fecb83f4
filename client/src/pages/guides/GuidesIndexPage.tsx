import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Guides', fr: 'Guides' }

export const GuidesIndexPage = () => <PlainPage title={TITLE} />
