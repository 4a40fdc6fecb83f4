/** The application, in a browser. */
export const APP_PATH = '/app'
export const WEB_ROOT_PATH = '/'
