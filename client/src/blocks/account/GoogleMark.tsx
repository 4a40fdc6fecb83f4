/** The logo for the button "Continue with Google". */
export const GoogleMark = () => (
  <svg width="18" height="18" viewBox="0 0 48 48" fill="none" strokeWidth="8" aria-hidden="true">
    <path stroke="#EA4335" d="M10.4 14.6A17 17 0 0 1 36 12" />
    <path stroke="#FBBC05" d="M10.4 33.4a17 17 0 0 1 0-18.8" />
    <path stroke="#34A853" d="M36.2 35.8a17 17 0 0 1-25.8-2.4" />
    <path stroke="#4285F4" d="M24 24h17a17 17 0 0 1-4.8 11.8" />
  </svg>
)
