const startsWith = (bytes: Uint8Array, ...mark: number[]) =>
  mark.every((byte, index) => bytes[index] === byte)

/**
 * A byte-order mark names the encoding. Without one it is UTF-8 if the bytes are valid, else what old Windows programs
 * write.
 */
export function decodeCsvBytes(bytes: Uint8Array): { text: string; encoding: string } {
  const decode = (label: string, options?: TextDecoderOptions) =>
    new TextDecoder(label, options).decode(bytes)
  if (startsWith(bytes, 0xff, 0xfe)) return { text: decode('utf-16le'), encoding: 'UTF-16 LE' }
  if (startsWith(bytes, 0xfe, 0xff)) return { text: decode('utf-16be'), encoding: 'UTF-16 BE' }
  if (startsWith(bytes, 0xef, 0xbb, 0xbf)) return { text: decode('utf-8'), encoding: 'UTF-8-BOM' }
  try {
    return { text: decode('utf-8', { fatal: true }), encoding: 'UTF-8' }
  } catch {
    return { text: decode('windows-1252'), encoding: 'Windows-1252' }
  }
}
