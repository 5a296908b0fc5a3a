import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Match } from '../rules/match.ts';
import { MonsterThing } from './monster-thing.ts';

const DRIP = 0;
/** Half the slime's width with its arms, its height at size 1, and the greatest height that fits into the goal. */
const BODY = { half: 43, tall: 78, most: 78 };
const LINE = 182;
const WALL = { x: 226, y: 141, width: 282, height: 103 };
/** Seconds in which the slime shrinks again. */
const SHRINKS = 0.25;

/** The slime that lives in the goal. It glides like a keeper, and after a goal it is a wall for a while. */
export class GoalSlime {
  private readonly keeper: MonsterThing;
  private readonly wall: Thing;

  constructor(
    private readonly screen: GameScreen,
    private readonly match: Match,
    layer: Layer,
  ) {
    this.keeper = layer.add(new MonsterThing(DRIP, WALL.x, LINE));
    const { x, y, width, height } = WALL;
    this.wall = layer.picture('slime', x, y, width, height, { visible: false });
  }

  step(): void {
    const { keeper, wall, match, screen } = this;
    const { x, half, swollen } = match.keeper;
    keeper.visible = half > 0 && swollen <= 0;
    keeper.x = x;
    keeper.size = half / BODY.half;
    keeper.stretch = Math.min(1, BODY.most / (BODY.tall * keeper.size || 1));
    keeper.live(1 / 60);
    if (swollen > 0 && !wall.visible) spring(screen, wall, 0.3, 0.4);
    wall.visible = swollen > 0;
    wall.opacity = Math.min(100, (100 * swollen) / SHRINKS);
  }

  /** Makes the slime wobble, because it has caught a ball. */
  saves(): void {
    this.keeper.squash = 0.9;
    this.wall.stretch = 0.88;
    this.screen.time.to(this.wall, { stretch: 1 }, 0.3);
  }
}
