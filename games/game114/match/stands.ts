import { Sine } from '../../../kits/event-sheet/behaviours/sine.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Random } from '../../../platform/random.ts';
import { AREA, GRASS_STRIP } from '../pitch.ts';

const ROW = { width: 1320, height: 78, gap: 27, lowest: 104 };
/** Rows of spectators that a phone shows. Taller windows get more. */
const ROWS = 5;
const KINDS = 3;
const CALM = { period: 10, magnitude: 3 };
const WILD = { period: 0.6, magnitude: 7 };

/** The spectators behind the goal, and the pitch in front of them. Both continue until they fill the window. */
export class Stands {
  private readonly rows: { row: Thing; sine: Sine }[] = [];
  private readonly pitch: Thing;
  private strips = 0;

  constructor(
    private readonly screen: GameScreen,
    private readonly layer: Layer,
    private readonly random: Random,
  ) {
    const [x, y] = [AREA.x + AREA.w / 2, AREA.y + AREA.h / 2];
    // On both sides, the pitch continues as its own mirror image.
    for (const side of [-1, 1]) layer.picture('pitch', x + side * AREA.w, y, AREA.w, AREA.h).mirrored = true;
    this.pitch = layer.picture('pitch', x, y, AREA.w, AREA.h);
    for (let i = 0; i < ROWS; i++) this.addRow();
    this.pitch.follows(() => {
      const { seen } = screen;
      while (this.top > seen.y) this.addRow();
      while (this.bottom < seen.y + seen.h) this.addGrass();
    });
  }

  private get top(): number {
    return ROW.lowest - ROW.gap * (this.rows.length - 1) - ROW.height;
  }

  private get bottom(): number {
    return AREA.y + AREA.h + GRASS_STRIP * this.strips;
  }

  /** Adds a strip of grass at the bottom. It is the mirror image of the strip above it. */
  private addGrass(): void {
    const { layer, pitch } = this;
    const y = this.bottom + GRASS_STRIP / 2;
    const strip = layer.picture('grass', pitch.x, y, AREA.w, GRASS_STRIP + 2);
    strip.flipped = this.strips % 2 === 0;
    layer.above(strip, pitch);
    this.strips++;
  }

  /** Adds a row of spectators behind the others. Its people are the same as further down, but in other places. */
  private addRow(): void {
    const { layer, rows, pitch } = this;
    const up = rows.length;
    const turn = Math.floor(up / KINDS);
    const y = ROW.lowest - ROW.gap * up - ROW.height / 2;
    const row = layer.picture(`fantile${KINDS - 1 - (up % KINDS)}`, 427 + 90 * (turn % 3), y, ROW.width, ROW.height);
    row.mirrored = turn % 2 === 1;
    layer.above(row, pitch);
    rows.push({ row, sine: row.does(new Sine(row, 'y', { ...CALM, phase: (up * 0.37) % 1 })) });
  }

  /** Lets the spectators jump up, one row after the other, or calm down. */
  cheer(cheers: boolean): void {
    this.rows.forEach(({ row, sine }, i) => {
      this.screen.wait((i % KINDS) * 0.08, () => {
        row.frame = cheers ? 1 : 0;
        Object.assign(sine, cheers ? WILD : CALM);
      });
    });
  }

  /** Lets cameras flash all over the stands. */
  flashes(count: number, seconds: number): void {
    const { screen, layer, random } = this;
    for (let i = 0; i < count; i++)
      screen.wait(random() * seconds, () => {
        const size = 16 + 20 * random();
        const [x, y] = [-90 + 1030 * random(), -60 + 140 * random()];
        const flash = layer.picture('flash', x, y, size, size, { additive: true, angle: 45 * random() });
        screen.time.to(flash, { opacity: 0 }, 0.3, { done: () => flash.remove() });
      });
  }
}
