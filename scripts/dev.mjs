import './nodeVersion.mjs'
import { command, prepare } from './prepare.mjs'
import { serve } from './serve.mjs'

await command(async () => {
  await prepare()
  serve(['--dev'])
})
