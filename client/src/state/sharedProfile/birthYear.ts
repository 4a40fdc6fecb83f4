export const MIN_BIRTH_YEAR = 1900
const MIN_PROFILE_AGE = 16
export const maxBirthYear = () => new Date().getFullYear() - MIN_PROFILE_AGE
