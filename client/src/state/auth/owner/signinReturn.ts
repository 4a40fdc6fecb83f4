const address = typeof window === 'undefined' ? '' : window.location.href

/** This page was opened by another service's sign-in page, or by a link in a message. The client reads the rest. */
export const isSigninReturn = /[?#&](code|access_token|error)=/.test(address)
