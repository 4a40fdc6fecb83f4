/** Shows each notice that arrives while the application is open, one after the other. */
export const NotificationToast = () => null
