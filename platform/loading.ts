/** Starts to load one thing. The promise never rejects, like those of images.ts, sheet.ts and sound.ts. */
export type Load = () => Promise<unknown>;

/**
 * Loads the groups one after another, and the files of a group in parallel. A browser fetches only a few files at once,
 * so the first screen's pictures can come before its sounds. `progress` gets the loaded part, from 0 to 1.
 */
export async function loadInTurn(
  groups: readonly (readonly Load[])[],
  progress?: (part: number) => void,
): Promise<void> {
  const count = groups.flat().length;
  let there = 0;
  progress?.(0);
  for (const group of groups)
    await Promise.all(
      group.map(async (load) => {
        await load();
        there++;
        progress?.(there / count);
      }),
    );
}

/** Milliseconds. If the first files take less than `line`, the first screen waits up to `wait` for all others. */
const QUICK = { line: 300, wait: 1000 };

/**
 * On a fast connection, delays the first screen for a moment until all other files are loaded, so that no later screen
 * has to wait. `took`: how long the first screen's files took.
 */
export async function waitOnQuickLine(took: number, others: Promise<unknown>): Promise<void> {
  if (took < QUICK.line) await Promise.race([others, new Promise((done) => setTimeout(done, QUICK.wait))]);
}
