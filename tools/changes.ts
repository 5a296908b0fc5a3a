import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

const LOOK_EVERY = 300;

/** When each file below some folders was last written. */
function times(folders: readonly string[]): Map<string, number> {
  const found = new Map<string, number>();
  for (const folder of folders)
    for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
      const file = join(entry.parentPath, entry.name);
      const stat = entry.isFile() ? statSync(file, { throwIfNoEntry: false }) : undefined;
      if (stat) found.set(file, stat.mtimeMs);
    }
  return found;
}

/**
 * Calls `changed` with the files that have been written, added or removed. It looks at their times: the system's own
 * notices miss files that an editor saves by renaming.
 */
export function watchFiles(folders: readonly string[], changed: (files: string[]) => void): void {
  let before = times(folders);
  setInterval(() => {
    let now: Map<string, number>;
    try {
      now = times(folders);
    } catch {
      return; // A folder vanished while we looked: the next look will tell.
    }
    const files = [...new Set([...before.keys(), ...now.keys()])].filter((file) => before.get(file) !== now.get(file));
    before = now;
    if (files.length) changed(files);
  }, LOOK_EVERY);
}
