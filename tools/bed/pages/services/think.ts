/** Answers where it runs: "on the page", or "beside the page" in a worker, which has no document. */
export function* think(question: string): Generator<void, string> {
  yield;
  return `${question} ${typeof document === 'undefined' ? 'beside' : 'on'} the page`;
}
