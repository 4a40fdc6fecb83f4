import './nodeVersion.mjs'
import { build } from './build.mjs'
import { command, prepare } from './prepare.mjs'
import { serve } from './serve.mjs'

await command(async () => {
  await build(await prepare())
  serve()
})
