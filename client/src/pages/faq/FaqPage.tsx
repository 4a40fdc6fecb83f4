import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Frequently asked questions', fr: 'Foire aux questions' }

export const FaqPage = () => <PlainPage title={TITLE} />
