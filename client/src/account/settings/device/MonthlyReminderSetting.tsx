/** A setting of the phone app alone. */
export const MonthlyReminderSetting = () => null
