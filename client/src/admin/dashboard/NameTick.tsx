import { Text, type TextProps } from 'recharts'
import { useTheme } from '../../state/theme/ThemeProvider'
import { CHART_FONT, xAxisProps } from '../../ui/chart/theme'

/** The average width of a letter. */
const LETTER_PX = CHART_FONT.tickFontSize * 0.6

interface NameTickProps extends Omit<TextProps, 'children'> {
  name: string
  width: number
}

/** The name of a bar, in as many lines as it needs. Events are often named in one long word, which breaks anywhere. */
export function NameTick({ name, width, ...place }: NameTickProps) {
  const { tick } = xAxisProps(useTheme().theme)
  const hasLongWord = name.split(' ').some((word) => word.length * LETTER_PX > width)
  return (
    <Text {...tick} {...place} width={width} breakAll={hasLongWord}>
      {name}
    </Text>
  )
}
