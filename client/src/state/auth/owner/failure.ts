import { type ErrorContext, errorMessage } from '../../../services/backend/errorCatalogue'
import { storedLanguage } from '../../../services/storage/storedLanguage'
import type { AuthFailure } from '../authContext'

export const authFailure = (message: string, status?: number): AuthFailure =>
  Object.assign(new Error(message), status === undefined ? {} : { status })

export const catalogueFailure = (code: string, context: ErrorContext, status?: number) =>
  authFailure(errorMessage(code, storedLanguage(), context), status)
