/** Answers questions about the portfolio. */
export const AiAssistant = () => null
