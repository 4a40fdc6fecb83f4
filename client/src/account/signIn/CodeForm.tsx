import { useState } from 'react'
import type { SecondFactor } from '../../state/auth/authContext'
import { useTexts } from '../../state/language/useTexts'
import { Button } from '../../ui/button/Button'
import { CodeField } from '../../ui/fields/CodeField'
import { Form } from '../../ui/form/Form'
import { FormError } from '../../ui/form/FormError'
import { fieldText } from '../dialog/fieldText'
import { useAttempt } from '../dialog/useAttempt'
import type { ViewProps } from '../dialog/view'
import { TEXTS } from './texts'

const DIGITS = 6

interface CodeFormProps extends Pick<ViewProps, 'firstControl'> {
  secondFactor: SecondFactor
}

/** The second step, for an account with an authenticator app. */
export function CodeForm({ secondFactor, firstControl }: CodeFormProps) {
  const text = useTexts(TEXTS)
  const [code, setCode] = useState('')
  const { isBusy, failure, forgetFailure, attempt } = useAttempt()
  const isWrong = failure?.status === 401

  const send = async (values: FormData) => {
    const typed = fieldText(values, 'code').replace(/\D/g, '')
    if (typed.length !== DIGITS) return
    const refusal = await attempt(() => secondFactor.verify(typed))
    if (!refusal) return
    // A code that couldn't be checked may still be right, so it stays.
    if (refusal.status === 401) setCode('')
    firstControl.current?.focus()
  }
  return (
    <Form onSubmit={(values) => void send(values)}>
      <p>{text.codeIntro}</p>
      <CodeField
        ref={firstControl}
        name="code"
        digits={DIGITS}
        label={text.code}
        value={code}
        onChange={(next) => {
          setCode(next)
          forgetFailure()
        }}
        error={isWrong ? failure.message : undefined}
        announceError
      />
      <FormError>{!isWrong && failure?.message}</FormError>
      <Button type="submit" variant="primary" fullWidth loading={isBusy} disabled={code.length !== DIGITS}>
        {text.verify}
      </Button>
    </Form>
  )
}
