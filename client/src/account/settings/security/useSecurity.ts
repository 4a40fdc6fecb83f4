/** What the security tab remembers while the dialog is open, also when another tab shows. */
export function useSecurity(_isShown: boolean) {
  return {}
}

export type Security = ReturnType<typeof useSecurity>
