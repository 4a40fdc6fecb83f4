// Makes somebody with an account at the local backend an operator, so that they see the operators' panel.
import './nodeVersion.mjs'
import { openStore } from '../local-backend/store.ts'
import { manageAccounts } from '../local-backend/signIn/accounts.ts'
import { command, UserError } from './prepare.mjs'
import { readSettings } from './settings.mjs'

await command(async () => {
  const address = process.argv[2]
  if (!address) throw new UserError('Whose account? npm run operator -- you@example.com')
  const store = openStore(readSettings().dataFolder)
  try {
    const accounts = manageAccounts(store, Date.now)
    const account = accounts.findByAddress(address)
    if (!account) throw new UserError(`Nobody here has a confirmed account with ${address}: sign up first.`)
    accounts.change(account.id, { isOperator: true })
    console.log(`${account.email} is an operator now. Reload Talvo, and choose Admin.`)
  } finally {
    store.close()
  }
})
