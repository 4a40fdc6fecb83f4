const paragraphs = (...lines: string[]) => lines.join('\n\n')

/** This tab is only in English, but its numbers are written as in the operator's language. */
export const TEXTS = {
  title: 'Resource Usage',
  failed: 'Failed to load usage data',
  failedWithoutReason: 'Failed to load usage',
  loading: 'Loading…',
  oldBuild: 'This server is running a build from before the counters existed.',
  suppressionsFailed: 'Could not load the suppressions.',
  suppressionsInactive:
    'Not yet active — the suppressions table isn’t migrated on this environment, or the Resend webhook hasn’t been configured. No bounces recorded yet.',
  noSuppressions: 'No bounces or complaints recorded. ✓',
  overlapFailed: 'Could not load the overlap.',
}

/** Explains the figures of each panel. */
export const PANELS = {
  finnhub: {
    title: 'Finnhub API (Free Tier)',
    help: paragraphs(
      'The free plan allows 60 calls a minute.',
      'These are the live calls made for quotes, searches and sectors. Each cache hit saves one. The count begins anew every 60 seconds.',
    ),
  },
  database: {
    title: 'Supabase DB (Free: 500 MB)',
    help: paragraphs(
      'The free plan allows 500 MB.',
      'The size is estimated from the number of records, at about 200 bytes each. The numbers of records themselves are exact.',
      'It covers user profiles, portfolios, preferences and feature flags.',
    ),
  },
  email: {
    title: 'Resend Email (Free Tier)',
    help: paragraphs(
      'The free plan allows 100 emails a day and 3,000 a month.',
      'Counted are the alerts to administrators (error spikes, resource warnings, security alerts) and the emails for a new password.',
      'The counts begin anew at midnight and on the 1st of the month.',
    ),
  },
  traffic: {
    title: 'API Traffic (15 min window)',
    help: paragraphs(
      'Counts every request to the API in windows of 15 minutes. It enforces nothing.',
      'The limits that are enforced are set for each route in the server’s configuration. What was really refused stands under “429s emitted” in the request pressure.',
    ),
  },
  pressure: {
    title: 'Request pressure (24 h)',
    help: paragraphs(
      'What the server did, not how it is configured.',
      'Vendor calls are requests that left the process for an upstream provider: one for each fetch, however many callers were waiting for it.',
      '429s are refusals that this server sent, not ones that it received.',
      'Everything is held in memory and begins anew with a restart, which is why the uptime is shown.',
    ),
  },
  suppressions: {
    title: 'Email Deliverability — Suppressions',
    help: paragraphs(
      'Hard bounces and spam complaints, as the email provider’s webhook records them. Most important are the confirmations that a real person never got because their address was mistyped.',
      'This needs the provider’s SMTP for the emails of the sign-in service, and its webhook. “Not yet active” means that they are still to be set up.',
    ),
  },
  overlap: {
    title: 'Newsletter → Account Overlap',
    help: paragraphs(
      'For analytics only: nothing depends on it.',
      'An account is marked at signup when its address already belongs to a contact of the newsletter. So the share of accounts that came from the newsletter is known without reading the provider’s data.',
      'It goes one way only: an account is never subscribed to the newsletter by itself.',
    ),
  },
}
