import type { Project } from '../../kits/event-sheet/project.ts';

/** What the loading screen shows. */
export async function loadFirst(_project: Project): Promise<void> {}

/** Everything else; `progress` hears how much is there, from 0 to 1. */
export async function loadAll(_project: Project, progress: (part: number) => void): Promise<void> {
  progress(1);
}
