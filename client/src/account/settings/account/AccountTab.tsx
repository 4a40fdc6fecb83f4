interface AccountTabProps {
  /** Where the address is changed. */
  onOpenSecurity: () => void
  /** Closes the settings. */
  onClose: () => void
}

export const AccountTab = (_props: AccountTabProps) => null
