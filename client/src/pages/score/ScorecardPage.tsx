import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Your financial health score', fr: 'Votre bilan de santé financière' }

export const ScorecardPage = () => <PlainPage title={TITLE} />
