import { useId } from 'react'
import type { EmailTemplateRecord } from '../../data/wire/admin/emailTemplates'
import { useTexts } from '../../state/language/useTexts'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { TabSelector } from '../../ui/tabs/TabSelector'
import './emailTemplates.css'
import type { Selection } from './selection'
import { PREVIEW_TEXTS } from './texts'

export type MailPart = 'html' | 'text'

interface PreviewControlsProps {
  template: EmailTemplateRecord
  selection: Selection
  onChange: (part: Partial<Selection>) => void
  part: MailPart
  onPart: (part: MailPart) => void
}

export function PreviewControls({ template, selection, onChange, part, onPart }: PreviewControlsProps) {
  const text = useTexts(PREVIEW_TEXTS)
  const id = useId()
  return (
    <div className="template-controls">
      <div className="template-example">
        <label htmlFor={id}>{text.example}</label>
        <CustomSelect id={id} value={selection.variant} onChange={(variant) => onChange({ variant })}>
          {template.variants.map((variant) => (
            <option key={variant.id} value={variant.id}>
              {variant.label}
            </option>
          ))}
        </CustomSelect>
      </div>
      <TabSelector
        semantics="radio"
        ariaLabel={text.language}
        options={template.languages.map((key) => ({ key, label: key.toUpperCase() }))}
        value={selection.language}
        onChange={(language) => onChange({ language })}
      />
      <TabSelector
        semantics="radio"
        ariaLabel={text.part}
        options={[
          { key: 'html', label: 'HTML' },
          { key: 'text', label: text.textPart, title: text.textPartHint },
        ]}
        value={part}
        onChange={onPart}
      />
    </div>
  )
}
