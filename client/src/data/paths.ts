/** The application, in a browser. */
export const APP_PATH = '/app'
export const WEB_ROOT_PATH = '/'
export const RESET_PASSWORD_PATH = '/reset-password'
