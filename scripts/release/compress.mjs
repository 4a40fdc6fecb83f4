import { readdirSync } from 'node:fs'
import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { promisify } from 'node:util'
import { brotliCompress, constants, gzip } from 'node:zlib'

const TEXT = /\.(?:css|html|js|json|md|svg|txt|xml)$/
/** A smaller file fits into one network packet anyway. */
const MIN_BYTES = 1000

/** @type {[string, (file: Buffer) => Promise<Buffer>][]} */
const ENCODINGS = [
  [
    '.br',
    (file) =>
      promisify(brotliCompress)(file, { params: { [constants.BROTLI_PARAM_SIZE_HINT]: file.length } }),
  ],
  ['.gz', (file) => promisify(gzip)(file, { level: 9 })],
]

/** Compresses files once, during the build, instead of for every visitor: "main.js.br" beside "main.js". @param {string} folder */
export async function compressFolder(folder) {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((name) => TEXT.test(name))
  await Promise.all(
    names.map(async (name) => {
      const path = join(folder, name)
      const file = await readFile(path)
      if (file.length < MIN_BYTES) return
      await Promise.all(ENCODINGS.map(async ([ending, pack]) => writeFile(path + ending, await pack(file))))
    }),
  )
}
