import './emailTemplates.css'

/**
 * Shows an e-mail's page. It runs no script, sends no form and opens nothing: it may hold what strangers typed. Each page
 * has a frame of its own: in the same one, "Back" would lead through all those seen before.
 */
export const MailPreviewFrame = ({ title, html }: { title: string; html: string }) => (
  <iframe key={html} className="template-frame" sandbox="" title={title} srcDoc={html} />
)
