import type { Project } from '../../kits/event-sheet/project.ts';
import { memoryStore } from '../../platform/storage.ts';
import { newGlobals } from './rules/globals.ts';
import { StoredRecord } from './rules/record.ts';
import { game } from './screens/game.ts';
import type { World } from './world.ts';

/** A try that nobody sees or hears and that counts nowhere, so that the first real one runs smoothly. */
export function rehearse(project: Project, world: World): void {
  const globals = { ...newGlobals(), sound: 0 };
  const record = new StoredRecord(memoryStore(), globals);
  const upright = { heldSideways: () => false };
  const own = { ...world, ...upright, globals, record, settings: async () => null, restart: () => undefined };
  project.rehearse(game(own), 3, [
    { second: 0, x: 360, y: 641 },
    { second: 0.5, x: 418, y: 1080 },
  ]);
}
