import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Random } from '../../../platform/random.ts';
import { AREA } from '../pitch.ts';

const ROW = { width: 1320, height: 78, gap: 27, lowest: 104 };
/** From the boards up to where a tall window ends. */
const ROWS = 7;
const KINDS = 3;
const CALM = { period: 10, magnitude: 3 };
const WILD = { period: 0.6, magnitude: 7 };

/** The people behind the goal. */
export class Stands {
  private readonly rows;
  private readonly lights: Layer;

  constructor(
    private readonly screen: GameScreen,
    layer: Layer,
    private readonly random: Random,
  ) {
    layer.picture('pitch', AREA.x + AREA.w / 2, AREA.y + AREA.h / 2, AREA.w, AREA.h);
    this.lights = layer;
    this.rows = Array.from({ length: ROWS }, (_, i) => {
      const up = ROWS - 1 - i;
      const y = ROW.lowest - ROW.gap * up - ROW.height / 2;
      // The same people sit elsewhere in the rows above.
      const row = layer.picture(
        `fantile${KINDS - 1 - (up % KINDS)}`,
        427 + 90 * Math.floor(up / KINDS),
        y,
        ROW.width,
        ROW.height,
      );
      row.mirrored = Math.floor(up / KINDS) % 2 === 1;
      const sine = row.does(new Sine(row, 'y', { ...CALM, phase: (up * 0.37) % 1 }));
      return { row, sine };
    });
  }

  /** They jump up one row after the other, or settle down. */
  cheer(cheers: boolean): void {
    this.rows.forEach(({ row, sine }, i) => {
      this.screen.wait((i % KINDS) * 0.08, () => {
        row.frame = cheers ? 1 : 0;
        Object.assign(sine, cheers ? WILD : CALM);
      });
    });
  }

  /** Cameras flash all over the stands. */
  flashes(count: number, seconds: number): void {
    const { screen, lights, random } = this;
    for (let i = 0; i < count; i++)
      screen.wait(random() * seconds, () => {
        const size = 16 + 20 * random();
        const [x, y] = [-90 + 1030 * random(), -60 + 140 * random()];
        const flash = lights.picture('flash', x, y, size, size, { additive: true, angle: 45 * random() });
        screen.time.to(flash, { opacity: 0 }, 0.3, { done: () => flash.remove() });
      });
  }
}
