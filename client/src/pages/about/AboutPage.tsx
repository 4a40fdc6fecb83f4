import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'About Talvo', fr: 'À propos de Talvo' }

export const AboutPage = () => <PlainPage title={TITLE} />
