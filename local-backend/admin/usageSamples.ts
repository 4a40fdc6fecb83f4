import { SAMPLES } from './infrastructureSamples'

const withRate = ({ hits, misses }: { hits: number; misses: number }) => ({
  hitRate: Math.round((hits / (hits + misses)) * 100),
  hits,
  misses,
})

export const QUOTE_CACHE = withRate({ hits: SAMPLES.finnhub.cacheHits, misses: SAMPLES.finnhub.cacheMisses })

/** Stands in for the vendors that this backend never calls, and for what it would keep of their answers. */
export const VENDOR_CALLS = { fxCalls24h: 6, vixCalls24h: 11, missesPostBoot10m: 38 }
export const CACHES = [
  { name: 'quote', ...QUOTE_CACHE },
  { name: 'history', ...withRate({ hits: 418, misses: 97 }) },
  { name: 'fund fee', hitRate: null, hits: 0, misses: 0 },
]
