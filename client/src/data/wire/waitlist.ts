export const MAX_BROKER_LENGTH = 100

/** POST /csv-waitlist: the files of somebody's broker can't be imported yet. */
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
  /** How many others wait for the same broker. */
  peers_waiting: number
  /** The note as it was kept. */
  user_details_saved: string | null
}
