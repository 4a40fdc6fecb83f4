export const TEXTS = {
  'ai.error': 'Unable to reach AI assistant. Try again.',
  'ai.disclaimer': 'Not financial advice.',
}
