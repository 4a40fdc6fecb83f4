import type { TextFamily } from '../../texts/dictionary/translations'
import { initialLanguage } from './initialLanguage'
import { loadTexts } from './loadedTexts'

/** Loads the module of a screen together with its texts: `withTexts(import('…'), 'budget')`. */
export async function withTexts<T>(screen: Promise<T>, ...families: TextFamily[]): Promise<T> {
  const [loaded] = await Promise.all([screen, loadTexts(initialLanguage(), ...families)])
  return loaded
}
