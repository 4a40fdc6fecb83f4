/** Loads another page of the application, or of elsewhere. Tests stand in for it: their page can't be left. */
export const leavePage = (address: string) => window.location.assign(address)
