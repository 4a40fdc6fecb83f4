// Why a session ends decides what happens to the data on this device: whoever signed out wants it gone, whoever
// was signed out finds it again. The marks live until the next sign-in.

let voluntary = false
let suspended = false

/** Before the sign-out that the person asked for. */
export function markVoluntarySignOut() {
  voluntary = true
}

/** Before the sign-out of a suspended account. */
export function markSuspendedSignOut() {
  suspended = true
}

export const isVoluntarySignOut = () => voluntary
export const isSuspendedSignOut = () => suspended

export function clearSignOutMarks() {
  voluntary = false
  suspended = false
}
