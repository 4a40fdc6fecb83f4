import type { RowId } from '../../kit/form/fields'

// The focus goes from one to the other when sources come and go.

export const sourcesButtonId = (person: RowId) => `budget-sources-${person}`
export const sourceFieldId = (source: RowId) => `budget-source-${source}`
