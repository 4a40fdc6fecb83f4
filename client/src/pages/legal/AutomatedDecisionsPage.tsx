import { PlainPage } from '../../blocks/plainPage/PlainPage'

const TITLE = { en: 'Automated decisions', fr: 'Décisions automatisées' }

export const AutomatedDecisionsPage = () => <PlainPage title={TITLE} />
