/*
 * Shows the small controls side by side: buttons, switches, copy buttons, pills, avatars and a
 * captcha notice. Most of it is drawn by mapping over constant lists, so a new case usually means
 * a new list entry. The single piece of state links two switches, and the other handlers written
 * here do nothing.
 */
import { Trash2 } from 'lucide-react'
import { useState } from 'react'
import { Avatar } from '../../src/ui/avatar/Avatar'
import { Button, type ButtonVariant } from '../../src/ui/button/Button'
import { CaptchaBlockedNotice } from '../../src/ui/captcha/CaptchaBlockedNotice'
import { CopyButton } from '../../src/ui/copyButton/CopyButton'
import { PILL_TONE_COLORS, Pill, type PillTone } from '../../src/ui/pill/Pill'
import { Surface } from '../../src/ui/surface/Surface'
import { Switch } from '../../src/ui/switch/Switch'

/**
 * The type rejects unknown names but does not demand a full list, so a new variant has to be added
 * here by hand.
 */
const VARIANTS: ButtonVariant[] = [
  'primary',
  'secondary',
  'ghost',
  'danger',
  'save',
  'reset',
  'dashed',
  'link',
]
/**
 * Taken from the colour table, so a new tone shows up without a change here. The cast is needed
 * because Object.keys returns plain strings.
 */
const TONES = Object.keys(PILL_TONE_COLORS) as PillTone[]
/**
 * The names vary in form: two words, an underscore, accents, a hyphen, single letters, digits
 * alone. They are also React keys, so they must differ.
 */
const PEOPLE = ['Ada Roy', 'marie_2024', 'Élodie', 'jean-luc picard', 'X Y', 'Zoé B', 'Omar D', '42']

function Buttons() {
  // Two switches share this value in opposite senses. Turning the second one on passes true,
  // stores false, and so turns the first one off.
  const [on, setOn] = useState(true)
  return (
    <>
      {(['md', 'sm'] as const).map((size) => (
        <div key={size} className="kit-row">
          {VARIANTS.map((variant) => (
            <Button key={variant} variant={variant} size={size}>
              {variant}
            </Button>
          ))}
          <Button size={size} iconOnly aria-label={`Delete ${size}`}>
            <Trash2 size={15} aria-hidden />
          </Button>
        </div>
      ))}
      <div className="kit-row">
        <Button active>active</Button>
        <Button disabled>disabled</Button>
        <Button variant="primary" loading>
          loading
        </Button>
        <Switch label="Alone" checked={on} onChange={setOn} />
        <Switch label="With its label" showLabel checked={!on} onChange={(next) => setOn(!next)} />
        <Switch label="Disabled" showLabel disabled checked onChange={() => {}} />
        <CopyButton value="copied text" label="" />
        <CopyButton value="copied text" />
      </div>
      <Surface className="kit-row">
        {TONES.map((tone) => (
          <span key={tone}>
            <Pill tone={tone}>{tone}</Pill>
            <Pill tone={tone} variant="filled">
              {tone}
            </Pill>
          </span>
        ))}
      </Surface>
      <div className="kit-row">
        {PEOPLE.map((name) => (
          <Avatar key={name} name={name} size="lg" label={name} />
        ))}
        <Avatar name="Ada Roy" size="md" />
        <Avatar name="Ada Roy" size="sm" />
      </div>
      <CaptchaBlockedNotice status="error" onRetry={() => {}} />
    </>
  )
}

export const section = { title: 'Buttons and small things', order: 10, Section: Buttons }
