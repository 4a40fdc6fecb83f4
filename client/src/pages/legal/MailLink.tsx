/** Shows the address itself, for anyone who has no mail program on this device. */
export const MailLink = ({ to }: { to: string }) => <a href={`mailto:${to}`}>{to}</a>
