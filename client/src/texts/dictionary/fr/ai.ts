import type { TEXTS as ENGLISH } from '../en/ai'

export const TEXTS: Record<keyof typeof ENGLISH, string> = {
  'ai.error': 'Impossible de joindre l’assistant IA. Réessayez.',
  'ai.disclaimer': 'Pas un conseil financier.',
}
