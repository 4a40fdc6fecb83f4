import { Check, X } from 'lucide-react'
import { useEffect, useRef, useState } from 'react'
import type { FeatureGroupRow } from '../../data/wire/admin/features'
import { Button } from '../../ui/button/Button'
import { Form } from '../../ui/form/Form'
import { focusInto, isFocusLost } from '../../ui/overlay/focus'
import './featureFlags.css'
import { StatusLine } from '../kit/states'
import { GroupFields, toGroupFields, type TypedGroup } from './GroupFields'
import { TEXTS } from './texts'
import { groupsIn } from './tree'
import type { FeatureFlagsOwner } from './useFeatureFlags'

interface EditGroupProps {
  group: FeatureGroupRow
  groups: readonly FeatureGroupRow[]
  fields: TypedGroup
  onChange: (fields: TypedGroup) => void
  edit: FeatureFlagsOwner['edit']
  onDone: () => void
}

/** The form that replaces a group's name while it is edited. */
export function EditGroup({ group, groups, fields, onChange, edit, onDone }: EditGroupProps) {
  const [isSaving, setIsSaving] = useState(false)
  const [failure, setFailure] = useState<string | null>(null)
  const top = groupsIn(groups, null)
  // Groups can only be put into top-level ones. If this one already lies deeper, its present parent is offered too.
  const current = groups.filter(({ key }) => key === group.parent_key && !top.some((one) => one.key === key))

  const formRef = useRef<HTMLFormElement>(null)
  // The button that opened the form has disappeared. Anyone who is typing in the search keeps the focus.
  useEffect(() => {
    if (formRef.current && isFocusLost()) focusInto(formRef.current)
  }, [])

  const submit = async () => {
    if (isSaving) return
    setIsSaving(true)
    setFailure(null)
    const failed = await edit(group.key, toGroupFields(fields))
    setIsSaving(false)
    if (failed !== null) return setFailure(failed)
    onDone()
  }
  return (
    <Form ref={formRef} className="flag-form" onSubmit={() => void submit()}>
      <GroupFields
        value={fields}
        onChange={onChange}
        parents={[...top, ...current].filter(({ key }) => key !== group.key)}
        iconPlaceholder={TEXTS.icon}
        disabled={isSaving}
      />
      <div className="flag-form__buttons">
        <Button type="submit" variant="primary" iconOnly aria-label={TEXTS.saveGroup} loading={isSaving}>
          {!isSaving && <Check size={16} aria-hidden />}
        </Button>
        <Button iconOnly aria-label={TEXTS.cancelEditing} disabled={isSaving} onClick={onDone}>
          <X size={16} aria-hidden />
        </Button>
      </div>
      <StatusLine text={failure ? TEXTS.notSaved(failure) : ''} isError />
    </Form>
  )
}
