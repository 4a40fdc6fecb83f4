import { WEB_ROOT_PATH } from '../../data/paths'

export const BACK_TO_TALVO = {
  to: WEB_ROOT_PATH,
  label: { en: 'Back to Talvo', fr: 'Retour à Talvo' },
}
