import { useTexts } from '../../../state/language/useTexts'
import { InputGroup } from '../../../ui/collapsible/InputGroup'
import './header.css'
import { TEXTS } from './texts'

interface HowItWorksProps {
  localCount: number
  fetchedCount: number
}

export function HowItWorks({ localCount, fetchedCount }: HowItWorksProps) {
  const text = useTexts(TEXTS)
  const points = [
    [text.helpCron, text.helpCronText],
    [text.helpLocal, text.helpLocalText(localCount, fetchedCount)],
    [text.helpManual, text.helpManualText],
    [text.helpDeploy, text.helpDeployText],
  ]
  return (
    <InputGroup title={text.help} defaultOpen={false}>
      <ol className="health-help">
        {points.map(([name, explanation]) => (
          <li key={name}>
            <strong>{name}.</strong> {explanation}
          </li>
        ))}
      </ol>
    </InputGroup>
  )
}
