/*
 * Shows form controls on their own and in a sign-in form inside a dialog. The sign-in talks to no
 * server: a timer plays the answer, so the busy, failed and finished states can all be reached by
 * hand. A submit first reveals missing fields, then waits, then either shows a failure or calls
 * the function that closes the dialog.
 */
import { useState } from 'react'
import { Button } from '../../src/ui/button/Button'
import { ComboField } from '../../src/ui/combo/ComboField'
import { Dialog } from '../../src/ui/dialog/Dialog'
import { CheckboxField } from '../../src/ui/fields/CheckboxField'
import { CodeField } from '../../src/ui/fields/CodeField'
import { PasswordField } from '../../src/ui/fields/PasswordField'
import { TextField } from '../../src/ui/fields/TextField'
import { Form } from '../../src/ui/form/Form'
import { FormError } from '../../src/ui/form/FormError'
import { Segmented } from '../../src/ui/segmented/Segmented'
import { SwitchRow } from '../../src/ui/switch/SwitchRow'

/**
 * How long the pretend answer takes, in milliseconds, and so how long the button shows its busy
 * state.
 */
const ANSWER_MS = 900

/**
 * `onDone` is called after a successful answer and not on a failed one. The dialog passes its own
 * close function here.
 */
function SignInForm({ onDone }: { onDone: () => void }) {
  const [email, setEmail] = useState('')
  const [password, setPassword] = useState('')
  const [isRemembered, setIsRemembered] = useState(true)
  const [hasAgreed, setHasAgreed] = useState(false)
  // Holds field errors back until the first submit. It is not reset, so from then on each error
  // follows its field: it goes once something is typed and returns if the field is emptied.
  const [wasSent, setWasSent] = useState(false)
  const [isBusy, setIsBusy] = useState(false)
  const [failure, setFailure] = useState('')
  // Reads the submitted values by name, so "email", "password" and "terms" must match the `name`
  // props below. The old failure is cleared first, so it does not stay visible during a new
  // attempt.
  const send = (values: FormData) => {
    setWasSent(true)
    setFailure('')
    // Leaves before the timer starts if something is missing. `wasSent` is already set by then,
    // which is what makes the field errors appear.
    if (!values.get('email') || !values.get('password') || !values.get('terms')) return
    setIsBusy(true)
    // The check uses the values from the moment of the submit, so typing during the wait does not
    // change the outcome. The word "right" succeeds, and any other password shows the failure.
    setTimeout(() => {
      setIsBusy(false)
      if (values.get('password') === 'right') onDone()
      else setFailure('Wrong email or password.')
    }, ANSWER_MS)
  }
  return (
    <Form onSubmit={send}>
      <TextField
        label="Email"
        name="email"
        type="email"
        autoComplete="username"
        hint="The one that you signed up with."
        value={email}
        onChange={setEmail}
        error={wasSent && !email ? 'Enter your email.' : undefined}
      />
      <PasswordField
        label="Password"
        name="password"
        autoComplete="current-password"
        value={password}
        onChange={setPassword}
        error={wasSent && !password ? 'Enter your password.' : undefined}
      />
      <SwitchRow
        label="Remember this device"
        description="Otherwise you are signed out after 30 minutes."
        on={isRemembered}
        onToggle={setIsRemembered}
      />
      <CheckboxField
        name="terms"
        checked={hasAgreed}
        onChange={setHasAgreed}
        error={wasSent && !hasAgreed ? 'Accept the terms first.' : undefined}
      >
        I agree to the <a href="/terms">terms of use</a>
      </CheckboxField>
      <FormError>{failure}</FormError>
      <Button type="submit" variant="primary" fullWidth loading={isBusy}>
        {isBusy ? 'Signing in…' : 'Sign in'}
      </Button>
    </Form>
  )
}

const CITIES = ['Halifax', 'Montréal', 'Ottawa', 'Toronto', 'Vancouver']

function Choices() {
  const [kind, setKind] = useState('home')
  const [code, setCode] = useState('')
  const [city, setCity] = useState('')
  // Ignores case but not accents: "mont" finds Montréal, "montreal" finds nothing and brings up
  // the note. Empty text matches all five cities. The index given to `onChoose` counts in this
  // filtered list, not in `CITIES`, and an index outside it keeps the typed text.
  const found = CITIES.filter((name) => name.toLowerCase().includes(city.toLowerCase()))
  return (
    <div className="kit-fields">
      <div>
        <CodeField label="6-digit code" value={code} onChange={setCode} />
      </div>
      <ComboField
        label="City"
        listLabel="City"
        value={city}
        onChange={setCity}
        options={found.map((name) => ({ key: name, content: name }))}
        onChoose={(index) => setCity(found[index] ?? city)}
        listNote={found.length === 0 ? 'Any other city counts too.' : undefined}
        mayOpen
        closeDelayMs={150}
      />
      <div>
        <Segmented
          label="Kind"
          value={kind}
          onChange={setKind}
          options={[
            { key: 'home', label: 'Home' },
            { key: 'work', label: 'Work' },
          ]}
        />
      </div>
    </div>
  )
}

/**
 * The form is a child of the dialog through a function, which is how it receives `close`.
 */
function Forms() {
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Choices />
      <Button onClick={() => setIsOpen(true)}>Sign in in a dialog</Button>
      <Dialog open={isOpen} onClose={() => setIsOpen(false)} title="Sign in">
        {(close) => <SignInForm onDone={close} />}
      </Dialog>
    </>
  )
}

/**
 * The gestures section has order 30 too, so the glob's sequence decides which of the two comes
 * first.
 */
export const section = { title: 'Forms', order: 30, Section: Forms }
