/*
 * Shows the given features as table rows, each with a select that puts the feature into another
 * group. The caller decides which features appear and in what order, while the groups, the pending
 * moves and the `move` call come from the shared flags owner. A pick goes straight to `move`, and
 * the table keeps no state of its own, so a row shows its new group only when the owner passes a
 * changed feature. Until the move has ended, that row's select is disabled.
 */
import type { FeatureWire } from '../../data/wire/admin/features'
import { CustomSelect } from '../../ui/select/CustomSelect'
import { AdminTable } from '../kit/AdminTable'
import './featureFlags.css'
import { TEXTS } from './texts'
import type { FeatureFlagsOwner } from './useFeatureFlags'

interface FeatureTableProps {
  label: string
  features: readonly FeatureWire[]
  flags: FeatureFlagsOwner
}

export function FeatureTable({ label, features, flags: { groups, moving, move } }: FeatureTableProps) {
  // Copied first, because `sort` works in place and `groups` belongs to the owner's state.
  const choices = [...groups].sort((a, b) => a.sort_order - b.sort_order)
  return (
    <AdminTable label={label} className="flag-table">
      <thead>
        <tr>
          <th>{TEXTS.key}</th>
          <th>{TEXTS.labelEn}</th>
          <th>{TEXTS.labelFr}</th>
          <th>{TEXTS.group}</th>
        </tr>
      </thead>
      <tbody>
        {features.map(({ key, label: name, label_fr, group_key }) => (
          <tr key={key}>
            <td>
              <code>{key}</code>
            </td>
            <td>{name}</td>
            <td lang="fr">{label_fr || '—'}</td>
            <td>
              <CustomSelect
                compact
                ariaLabel={TEXTS.groupFor(key)}
                disabled={moving.includes(key)}
                value={group_key ?? ''}
                onChange={(group) => void move(key, group || null)}
              >
                <option value="">{TEXTS.noGroup}</option>
                {choices.map((group) => (
                  <option key={group.key} value={group.key}>
                    {group.parent_key ? `\u00a0\u00a0↳ ${group.label_en}` : group.label_en}
                  </option>
                ))}
              </CustomSelect>
            </td>
          </tr>
        ))}
      </tbody>
    </AdminTable>
  )
}
