import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Your financial health score', fr: 'Votre bilan de santé financière' }

export const ScorecardPage = () => <PlainPage title={TITLE} />
