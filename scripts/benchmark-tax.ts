// How long a full income-tax computation takes: node --import tsx scripts/benchmark-tax.ts
// Retirement simulations call it hundreds of thousands of times; it should stay under 2 microseconds.
import { PROVINCES } from '../client/src/data/taxYear/provinces'
import { computeIncomeTax } from '../client/src/engines/incomeTax'

const CALLS = 1_000_000

for (const round of ['cold', 'warm']) {
  const start = performance.now()
  let sum = 0
  for (let i = 0; i < CALLS; i++) {
    const province = PROVINCES[i % PROVINCES.length]?.code ?? 'ON'
    sum += computeIncomeTax({ income: i % 400_000, province, bracketMultiplier: 1.04 }).total
  }
  const microseconds = ((performance.now() - start) * 1000) / CALLS
  console.log(
    `${round}: ${microseconds.toFixed(2)} µs for each computation (average tax ${Math.round(sum / CALLS)})`,
  )
}
