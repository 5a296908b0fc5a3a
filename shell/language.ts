/** The player's language as a two-letter code in lower case: from the host, or else from the browser. */
export function playerLanguage(): string {
  let told: unknown;
  try {
    told = (window as { qorvela?: { language?: unknown } }).qorvela?.language;
  } catch {
    // Use the browser's language.
  }
  return String(told || navigator.language || 'en')
    .slice(0, 2)
    .toLowerCase();
}
