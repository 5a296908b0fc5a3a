/** The player's language in two small letters: what the host tells, else the browser's. */
export function playerLanguage(page: object = window): string {
  let told: unknown;
  try {
    told = (page as { qorvela?: { language?: unknown } }).qorvela?.language;
  } catch {
    // The browser knows one, too.
  }
  return String(told || navigator.language || 'en')
    .slice(0, 2)
    .toLowerCase();
}
