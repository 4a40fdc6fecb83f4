/*
 * Draws one group as a card that opens and closes, and draws itself again for each group directly
 * inside it. What is open, what is being edited and the lists themselves live above the cards and
 * are passed down unchanged, so only the delete progress is local. The pencil swaps the header for
 * a form by setting `editing` to this group's key, and a changed or deleted group comes back
 * through `flags`.
 */
import { ChevronRight, Pencil, Trash2 } from 'lucide-react'
import { type Dispatch, type SetStateAction, useId, useRef, useState } from 'react'
import type { FeatureGroupRow, FeatureWire } from '../../data/wire/admin/features'
import { Button } from '../../ui/button/Button'
import { useClickGuard } from '../../ui/overlay/clickGuard'
import { useFocusReturn } from '../../ui/overlay/useFocusReturn'
import '../../ui/surface/surface.css'
import { EditGroup } from './EditGroup'
import './featureFlags.css'
import { FeatureTable } from './FeatureTable'
import { type TypedGroup, typedGroup } from './GroupFields'
import { TEXTS } from './texts'
import { countIn, featuresIn, groupsIn } from './tree'
import type { FeatureFlagsOwner } from './useFeatureFlags'

/**
 * One value serves every card, so its key tells which card draws the form. Starting to edit a
 * second group replaces the first one's typed text.
 */
export interface EditedGroup {
  key: string
  fields: TypedGroup
}

interface GroupCardProps {
  group: FeatureGroupRow
  flags: FeatureFlagsOwner
  /** The features that match the search. */
  features: readonly FeatureWire[]
  /**
   * While true, cards without a match disappear and the others are open.
   */
  isSearching: boolean
  /** Keys of the groups that were opened. */
  opened: ReadonlySet<string>
  toggle: (key: string) => void
  /** What is typed for the one group that is being edited. */
  editing: EditedGroup | null
  setEditing: Dispatch<SetStateAction<EditedGroup | null>>
}

/** A group with its features, and the groups inside it. */
export function GroupCard(props: GroupCardProps) {
  // The whole `props` object is kept as well, since the cards inside get the same props with only
  // `group` replaced.
  const { group, flags, features, isSearching, opened, toggle, editing, setEditing } = props
  const { key, label_en, label_fr, icon } = group
  const { guard } = useClickGuard()
  // Ties the toggle to the body. The body element stays in the document while closed, just hidden
  // and without contents, so the id has a target in both states.
  const bodyId = useId()
  const [isDeleting, setIsDeleting] = useState(false)
  // The pencil button is gone while the form stands in for the header, so this ref is null during
  // editing and is set again once the form has closed.
  const editRef = useRef<HTMLButtonElement>(null)
  useFocusReturn(editing?.key === key, editRef)
  // Counts only the features passed in, so during a search it is the number of matches. A group
  // with one feature of its own and three in the groups directly inside it shows 4.
  const count = countIn(features, flags.groups, key)
  // A search opens the card without changing `opened`.
  const isOpen = isSearching || opened.has(key)
  const shown = featuresIn(features, key)
  const inside = groupsIn(flags.groups, key)
  // Must stay below the hooks, since React needs the same hooks to run on each render. Outside a
  // search an empty group is still shown, so that it can be edited or deleted.
  if (isSearching && count === 0) return null

  // There is no result to look at: `flags.remove` puts a failure into `flags.failure` itself. The
  // progress mark is taken away afterwards in either case, so that a group that couldn't be
  // deleted gets its button back.
  const remove = async () => {
    setIsDeleting(true)
    await flags.remove(key)
    setIsDeleting(false)
  }
  return (
    <section className="surface-flat flag-group">
      {editing?.key === key ? (
        <EditGroup
          group={group}
          groups={flags.groups}
          fields={editing.fields}
          onChange={(fields) => setEditing({ key, fields })}
          edit={flags.edit}
          // Another group may be edited by then.
          onDone={() => setEditing((now) => (now?.key === key ? null : now))}
        />
      ) : (
        <header className="flag-group__head">
          <button
            type="button"
            className="flag-group__toggle"
            aria-expanded={isOpen}
            aria-controls={bodyId}
            onClick={guard(() => toggle(key))}
          >
            <ChevronRight size={16} aria-hidden />
            <span>
              <strong>{label_en}</strong> <span lang="fr">{label_fr}</span>
            </span>
            <span className="flag-group__count">{TEXTS.count(count)}</span>
          </button>
          {icon && <code>{icon}</code>}
          <Button
            ref={editRef}
            size="sm"
            iconOnly
            title={TEXTS.editGroup}
            aria-label={TEXTS.editGroup}
            onClick={() => setEditing({ key, fields: typedGroup(group) })}
          >
            <Pencil size={14} aria-hidden />
          </Button>
          <Button
            size="sm"
            variant="reset"
            iconOnly
            title={TEXTS.deleteGroup}
            aria-label={TEXTS.deleteGroup}
            loading={isDeleting}
            onClick={() => void remove()}
          >
            {!isDeleting && <Trash2 size={14} aria-hidden />}
          </Button>
        </header>
      )}
      <div id={bodyId} className="flag-group__body" hidden={!isOpen}>
        {isOpen && (
          <>
            {inside.map((child) => (
              <GroupCard key={child.key} {...props} group={child} />
            ))}
            {shown.length > 0 && <FeatureTable label={label_en} features={shown} flags={flags} />}
            {shown.length === 0 && inside.length === 0 && (
              <p>
                No features assigned. Use the <strong>All Features</strong> table below to assign features to
                this group.
              </p>
            )}
          </>
        )}
      </div>
    </section>
  )
}
