import { useTexts } from '../../../state/language/useTexts'
import { CopyButton } from '../../../ui/copyButton/CopyButton'
import './header.css'
import { TEXTS } from './texts'

const RUN_COMMAND = 'powershell -ExecutionPolicy Bypass -File "$env:USERPROFILE\\Downloads\\talvo-fetch.ps1"'

/** How to start the script that was just downloaded. */
export function WindowsRunCommand() {
  const text = useTexts(TEXTS)
  return (
    <div className="health-command">
      <span>{text.onWindows}</span>
      <code translate="no">{RUN_COMMAND}</code>
      <CopyButton value={RUN_COMMAND} label="" title={text.copyCommand} />
      <p>{text.passNote}</p>
    </div>
  )
}
