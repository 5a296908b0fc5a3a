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
