/** The first line, by which our own import knows the file. */
export const CSV_EXPORT_HEADER = '# talvo_export v1'
