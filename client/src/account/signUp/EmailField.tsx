import { type Ref, useState } from 'react'
import { apiFetch } from '../../services/backend/apiFetch'
import { track } from '../../services/analytics/track'
import { splitAddress, suggestEmailDomain } from '../../state/accountRules/email'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { FieldLine } from '../../ui/fields/FieldCell'
import { TextField } from '../../ui/fields/TextField'
import { passFocusOn } from '../../ui/overlay/focus'
import '../dialog/authDialog.css'
import { DIALOG_TEXTS } from '../dialog/texts'
import { TEXTS } from './texts'

interface EmailFieldProps {
  ref: Ref<HTMLInputElement>
  value: string
  onChange: (email: string) => void
  /** Called when the person leaves the field. */
  onLeave: (email: string) => void
  error: string
}

/** Notices an address that was probably mistyped: its confirmation would never arrive. */
export function EmailField({ ref, value, onChange, onLeave, error }: EmailFieldProps) {
  const text = useTexts(TEXTS)
  const common = useTexts(DIALOG_TEXTS)
  // The addresses that the two hints below are about: a hint disappears when the address changes.
  const [left, setLeft] = useState('')
  const [doubted, setDoubted] = useState('')
  const suggestion = left === value ? suggestEmailDomain(value) : null

  async function askForDomain(address: string) {
    const domain = splitAddress(address)?.domain
    if (!domain?.includes('.') || domain.endsWith('.')) return
    const answer = await apiFetch<{ deliverable?: boolean }>(
      `/auth/email-domain-check?domain=${encodeURIComponent(domain)}`,
      { noAuth: true, silent: true },
    )
    if (answer.ok && answer.data.deliverable === false) setDoubted(address)
  }

  function leave(address: string) {
    onLeave(address)
    if (address === left) return
    setLeft(address)
    const meant = suggestEmailDomain(address)
    if (!meant) void askForDomain(address)
    else {
      const from = splitAddress(address)?.domain
      track('signup_email_typo_suggested', { from_domain: from, to_domain: meant.domain })
    }
  }

  function accept({ domain, full }: NonNullable<typeof suggestion>) {
    passFocusOn()
    track('signup_email_typo_accepted', { to_domain: domain })
    onChange(full)
    leave(full)
  }

  const hint = suggestion ? (
    <Button variant="link" size="sm" className="auth-dialog__aside" onClick={() => accept(suggestion)}>
      <span>
        {text.didYouMean}
        <strong>{suggestion.full}</strong>
        {text.questionMark}
      </span>
    </Button>
  ) : (
    doubted === value && value && <FieldLine note={text.domainDoubtful} />
  )
  return (
    <TextField
      ref={ref}
      name="email"
      type="email"
      autoComplete="email"
      label={common.email}
      value={value}
      onChange={onChange}
      onBlur={(event) => leave(event.target.value)}
      hint={hint}
      error={error}
    />
  )
}
