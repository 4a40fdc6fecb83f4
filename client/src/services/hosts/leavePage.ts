/** Opens another page, of the application or elsewhere. Tests replace this function, since their page can't be left. */
export const leavePage = (address: string) => window.location.assign(address)
