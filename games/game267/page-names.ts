import { publishFunctions } from '../../kits/event-sheet/flow/functions.ts';
import { publish } from '../../platform/page-names.ts';
import type { Result } from './rules/match.ts';
import { perspective } from './rules/pitch.ts';
import { gameTextArray } from './texts.ts';
import { soundCheck, type World } from './world.ts';

/** Lets scripts of the page read and change the values that the rules use. Changes take effect at once. */
export function publishWorld(world: World): void {
  const { globals, stars } = world;
  publish(globals, Object.keys(globals) as (keyof typeof globals)[]);
  publish({ gameTextArray }, ['gameTextArray']);
  publish(stars, ['starsArray']);
  const buttons = {
    /** The visible buttons. */
    get button() {
      return world.buttons?.shown ?? [];
    },
  };
  publish(buttons, ['button']);
  const functions = {
    perspective,
    soundCheck: () => soundCheck(world),
    points_holder: (points: number, x: number, y: number) => world.match?.points_holder(points, x, y),
    enemyMovement: () => world.match?.enemyMovement(),
    win_or_lose: (result: Result) => world.match?.win_or_lose(result),
  };
  publishFunctions(functions);
}
