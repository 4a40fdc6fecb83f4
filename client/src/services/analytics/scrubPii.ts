const EMAIL = /[\w.%+-]{1,64}@[a-z\d.-]+\.[a-z]{2,}/gi
const UUID = /[\da-f]{8}-[\da-f]{4}-[\da-f]{4}-[\da-f]{4}-[\da-f]{12}/gi
const ACCOUNT_NAME = /"accountName"\s*:\s*"[^"]*"/g

/** Removes personal data from an error report. */
export const scrubPii = <T extends string | null | undefined>(text: T) =>
  text
    ? text
        .replace(EMAIL, '[EMAIL]')
        .replace(UUID, '[UUID]')
        .replace(ACCOUNT_NAME, '"accountName":"[REDACTED]"')
    : text
