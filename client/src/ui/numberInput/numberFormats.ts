import {
  applyNumberEdit,
  caretFromRawCount,
  caretInPlainNumber,
  cleanPlainNumberText,
  groupDigits,
  localizeDecimalPoint,
  type TextRange,
} from '../../lib/numberEntry/numberEdit'
import type { Language } from '../../lib/language'

export interface EditedText {
  canonical: string
  /** In the text that will be shown. */
  caret: number
}

interface TextEdit {
  /** What was shown before. */
  shown: string
  text: string
  caret: number
  selectedBefore?: TextRange
}

/** How a number is written in its field, and what an edit of that text makes of it: nothing when it is refused. */
export interface NumberFormat {
  write: (canonical: string, language: Language) => string
  read: (edit: TextEdit, language: Language) => EditedText | undefined
}

/** An amount: its digits stand in groups. */
export const groupedNumber = (allowNegative: boolean): NumberFormat => ({
  write: groupDigits,
  read: ({ shown, text, caret, selectedBefore }, language) => {
    const edit = applyNumberEdit(shown, text, caret, language, allowNegative, selectedBefore)
    if (!edit) return undefined
    const { canonical, rawBefore } = edit
    return { canonical, caret: caretFromRawCount(groupDigits(canonical, language), rawBefore, language) }
  },
})

/** A year, a count, a rate. */
export const plainNumber = (allowNegative: boolean): NumberFormat => ({
  write: localizeDecimalPoint,
  read: ({ text, caret }) => {
    const canonical = cleanPlainNumberText(text, { allowNegative })
    return canonical === undefined ? undefined : { canonical, caret: caretInPlainNumber(text, caret) }
  },
})
