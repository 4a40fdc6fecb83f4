import type { RowId } from '../../kit/form/fields'

// When sources are added or removed, the focus moves between these two elements.

export const sourcesButtonId = (person: RowId) => `budget-sources-${person}`
export const sourceFieldId = (source: RowId) => `budget-source-${source}`
