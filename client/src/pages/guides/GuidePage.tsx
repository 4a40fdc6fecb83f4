import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Guide', fr: 'Guide' }

export const GuidePage = () => <PlainPage title={TITLE} />
