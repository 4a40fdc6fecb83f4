import { Suspense } from 'react'
import { LanguageSwitch } from '../../blocks/language/LanguageSwitch'
import { onDemand } from '../../lib/onDemand'
import { useAuth } from '../../state/auth/authContext'
import { EntryButtons } from './EntryButtons'
import { NavDropdown } from './NavDropdown'
import { PUBLIC_NAV } from './publicNav'
import { ThemePicker } from './ThemePicker'
import './wideBar.css'

/** Loaded on demand, since most visitors have no account yet. */
const AccountEntry = onDemand(async () => (await import('./AccountEntry')).AccountEntry)

export function WideBar() {
  const { isGuest } = useAuth()
  return (
    <>
      <div className="wide-bar__groups">
        {PUBLIC_NAV.map((group) => (
          <NavDropdown key={group.id} group={group} />
        ))}
      </div>
      {isGuest && (
        <>
          <LanguageSwitch />
          <ThemePicker />
        </>
      )}
      <EntryButtons />
      {!isGuest && (
        <Suspense fallback={<span className="wide-bar__account" />}>
          <AccountEntry />
        </Suspense>
      )}
    </>
  )
}
