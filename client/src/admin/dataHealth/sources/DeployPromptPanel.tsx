import { useTexts } from '../../../state/language/useTexts'
import { CopyButton } from '../../../ui/copyButton/CopyButton'
import type { DeployEnvironment } from '../state/healthState'
import './sources.css'
import { TEXTS } from './texts'

/** The branch that a deploy starts from, and what operators call it. */
const TARGETS = [
  { branch: 'dev', caption: 'dev' },
  { branch: 'main', caption: 'main (prod)' },
]

const COPIED_MS = 1_500

interface DeployPromptPanelProps {
  sourceKey: string
  environment: DeployEnvironment
}

/** Reminds operators that an approved source has no effect until it is deployed. */
export function DeployPromptPanel({ sourceKey, environment }: DeployPromptPanelProps) {
  const text = useTexts(TEXTS)
  return (
    <section className="health-deploy">
      <h4>{text.deploy}</h4>
      <p>{text.deployNote}</p>
      <div>
        {TARGETS.map(({ branch, caption }) => (
          <DeployPromptButton
            key={branch}
            target={caption}
            prompt={`Deploy approved ${sourceKey} from ${environment} to ${branch}`}
          />
        ))}
      </div>
    </section>
  )
}

function DeployPromptButton({ target, prompt }: { target: string; prompt: string }) {
  const text = useTexts(TEXTS)
  return (
    <div className="health-deploy__prompt">
      <span>{text.deployTo(target)}</span>
      <code>{prompt}</code>
      <CopyButton
        value={prompt}
        ariaLabel={text.copyPrompt}
        title={text.copy}
        copiedTitle={text.copied}
        resetMs={COPIED_MS}
      />
    </div>
  )
}
