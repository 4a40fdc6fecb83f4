import './emailTemplates.css'

/**
 * Shows an e-mail's HTML. It can't run scripts, send forms or open windows, since it may contain what strangers have
 * typed. Each e-mail gets a new frame: if one frame was reused, "Back" would lead through all e-mails that were viewed
 * before.
 */
export const MailPreviewFrame = ({ title, html }: { title: string; html: string }) => (
  <iframe key={html} className="template-frame" sandbox="" title={title} srcDoc={html} />
)
