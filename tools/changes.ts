import { type FSWatcher, readdirSync, statSync, watch } from 'node:fs';
import { join } from 'node:path';

/** Milliseconds to wait after a change, because several files are often written together. */
const SETTLES_IN = 60;
/** Milliseconds between regular checks, for disks that report no changes, such as network drives. */
const LOOK_EVERY = 5000;

/** All folders below the given ones, and when each file there was last written. */
function readTree(folders: readonly string[]): { inside: Set<string>; times: Map<string, number> } {
  const inside = new Set(folders);
  const times = new Map<string, number>();
  for (const folder of folders)
    for (const entry of readdirSync(folder, { recursive: true, withFileTypes: true })) {
      const path = join(entry.parentPath, entry.name);
      if (entry.isDirectory()) inside.add(path);
      const stat = entry.isFile() ? statSync(path, { throwIfNoEntry: false }) : undefined;
      if (stat) times.set(path, stat.mtimeMs);
    }
  return { inside, times };
}

/**
 * Calls `changed` with the files that have been written, added or removed. The system's notifications only start a
 * check, because they miss files that an editor saves by renaming.
 */
export function watchFiles(folders: readonly string[], changed: (files: string[]) => void): void {
  let before = readTree(folders);
  const watched = new Map<string, FSWatcher>();
  let looksSoon = false;

  function listen(): void {
    for (const [folder, watcher] of watched) if (!before.inside.has(folder)) forget(folder, watcher);
    for (const folder of before.inside) {
      if (watched.has(folder)) continue;
      try {
        const watcher = watch(folder, () => {
          if (!looksSoon) setTimeout(look, SETTLES_IN);
          looksSoon = true;
        });
        watcher.on('error', () => forget(folder, watcher));
        watched.set(folder, watcher);
      } catch {
        // No notifications for this folder: the regular check finds its changes.
      }
    }
  }
  function forget(folder: string, watcher: FSWatcher): void {
    watcher.close();
    watched.delete(folder);
  }
  function look(): void {
    looksSoon = false;
    let now: typeof before;
    try {
      now = readTree(folders);
    } catch {
      return; // A folder was removed in the meantime: the next check will find the changes.
    }
    const all = new Set([...before.times.keys(), ...now.times.keys()]);
    const files = [...all].filter((file) => before.times.get(file) !== now.times.get(file));
    before = now;
    listen();
    if (files.length) changed(files);
  }

  listen();
  setInterval(look, LOOK_EVERY);
}
