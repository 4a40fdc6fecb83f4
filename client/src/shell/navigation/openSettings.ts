import { sendWindowEvent } from '../../services/windowEvents'

export const openSettings = () => sendWindowEvent('talvo-open-profile-modal', undefined)
