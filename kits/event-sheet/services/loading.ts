/** Waits for all that loads; `progress` hears how much of it is there, from 0 to 1. */
export async function loadTogether(
  tasks: readonly Promise<unknown>[],
  progress?: (part: number) => void,
): Promise<void> {
  let there = 0;
  progress?.(0);
  await Promise.all(
    tasks.map(async (task) => {
      await task;
      there++;
      progress?.(there / tasks.length);
    }),
  );
}
