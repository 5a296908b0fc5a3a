import type { Project } from '../../kits/event-sheet/project.ts';

export async function loadAll(_project: Project): Promise<void> {}
