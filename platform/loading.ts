/** Begins to load one thing; a promise that settles in any case, as those of images.ts, sheet.ts and sound.ts do. */
export type Load = () => Promise<unknown>;

/**
 * Loads groups one after the other, each side by side: a browser fetches only a few files at once, and what the first
 * screen shows comes before what it sounds like. `progress` hears how much is there, from 0 to 1.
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

/** Milliseconds that the first screen's files take on a quick line at most, and that it then waits for the others. */
const QUICK = { line: 300, wait: 1000 };

/**
 * Where the first screen's files came quickly, all others are there in a moment: the first screen waits for them, though
 * not for long, and none after it has to.
 */
export async function waitOnQuickLine(took: number, others: Promise<unknown>): Promise<void> {
  if (took < QUICK.line) await Promise.race([others, new Promise((done) => setTimeout(done, QUICK.wait))]);
}
