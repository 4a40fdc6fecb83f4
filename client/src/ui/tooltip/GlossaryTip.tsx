import { useLanguage } from '../../state/language/LanguageProvider'
import type { TextKey } from '../../texts/dictionary/translations'
import { Tooltip, type TooltipProps } from './Tooltip'

type WithoutPrefix<Key> = Key extends `help.${infer Name}` ? Name : never

/** A column or figure that the glossary explains. */
export type GlossaryKey = WithoutPrefix<TextKey<'glossary'>>

export function useTooltipText(fieldKey: GlossaryKey): { text: string } {
  const { t } = useLanguage('glossary')
  return { text: t(`help.${fieldKey}`) }
}

/** A tooltip with a text from the glossary. The screen must be loaded together with the text family `glossary`. */
export const GlossaryTip = ({
  fieldKey,
  ...props
}: { fieldKey: GlossaryKey } & Omit<TooltipProps, 'text'>) => (
  <Tooltip {...props} {...useTooltipText(fieldKey)} location={fieldKey} />
)
