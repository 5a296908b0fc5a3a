import type { Project } from '../../kits/event-sheet/project.ts';
import { Adverts } from '../../kits/event-sheet/services/adverts.ts';
import { newGlobals } from './rules/globals.ts';
import { game } from './screens/game.ts';
import type { World } from './world.ts';

/** A point that nobody sees or hears, so that the first real one runs smoothly. */
export function rehearse(project: Project, world: World): void {
  const globals = { ...newGlobals(), sSound: 'off' as const };
  const own = { ...world, globals, adverts: new Adverts({}), go: () => undefined };
  // A finger in the middle: the paddle strikes the puck there.
  project.rehearse(game(own), 4, [{ second: 0, x: 360, y: 640 }]);
}
