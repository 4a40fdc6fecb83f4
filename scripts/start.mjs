import { build } from './build.mjs'
import { prepare } from './prepare.mjs'
import { serve } from './serve.mjs'

await build(await prepare())
serve()
