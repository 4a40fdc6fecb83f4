import { PlainPage } from '../frame/PlainPage'

const TITLE = { en: 'Automated decisions', fr: 'Décisions automatisées' }

export const AutomatedDecisionsPage = () => <PlainPage title={TITLE} />
