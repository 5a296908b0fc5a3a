/** What a file or the host gives; null when it fails, or has not answered after so long: the game goes on without it. */
export function inTime<T>(answer: Promise<T>, seconds: number): Promise<T | null> {
  const late = new Promise<null>((give) => setTimeout(give, seconds * 1000, null));
  return Promise.race([answer.catch(() => null), late]);
}
