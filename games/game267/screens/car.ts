import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Match } from '../rules/match.ts';
import { perspective } from '../rules/pitch.ts';
import { Standing } from './standing.ts';

const PICTURE = { width: 100, height: 74, originY: 0.94 };
const FRAMES = 4;
/** After this many units, the wheels show their next frame. */
const ROLLS = 3;

/** The car with the bomb on its roof. */
export class CarView {
  private readonly car_base: Standing;
  private readonly shadow: Thing;

  constructor(
    private readonly match: Match,
    layer: Layer,
    shadows: Layer,
  ) {
    this.car_base = layer.add(new Standing('car_base', 0, 0, { ...PICTURE, visible: false }));
    this.shadow = shadows.picture('shadow', 0, 0, 0, 0, { visible: false });
  }

  step(): void {
    const { car_base, shadow, match } = this;
    const { car } = match;
    if (car && !car_base.visible) car_base.place(car.x, car.y);
    car_base.visible = shadow.visible = car !== undefined;
    if (!car) return;
    const { x, y, vx } = car;
    const size = perspective(y);
    Object.assign(car_base, { x, y, ground: y, mirrored: vx < 0 });
    car_base.width = PICTURE.width * size;
    car_base.height = PICTURE.height * size;
    car_base.frame = Math.floor(Math.abs(x + 1000) / ROLLS) % FRAMES;
    shadow.place(x, y - 2);
    shadow.width = 118 * size;
    shadow.height = 30 * size;
  }
}
