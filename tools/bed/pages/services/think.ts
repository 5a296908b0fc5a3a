/** Answers with where it runs: only the page has a document. */
export function* think(question: string): Generator<void, string> {
  yield;
  return `${question} ${typeof document === 'undefined' ? 'beside' : 'on'} the page`;
}
