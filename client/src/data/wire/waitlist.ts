export const MAX_BROKER_LENGTH = 100

/** POST /csv-waitlist: somebody's broker writes files that nobody here can read yet. */
export interface CsvWaitlistRequestWire {
  email: string
  broker_guess: string
  file_size_bytes: number
  file_first_line: string
  file_encoding: string
  /** The file without account numbers, when the person shares it. */
  sanitized_file: string | null
  user_details: string | null
}

export interface CsvWaitlistWire {
  /** Others who wait for the same broker. */
  peers_waiting: number
  /** The note as it was kept. */
  user_details_saved: string | null
}
