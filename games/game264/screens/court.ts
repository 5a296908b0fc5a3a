import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { RING_HEIGHT, RINGS, type Side } from '../rules/court.ts';

/** Areas that the pictures cover: the whole court, the floor, the rows of spectators, and the baskets. */
const ALL = { x: 400, width: 1240, y: 225, height: 640 };
const FLOOR = { y: 425, height: 240 };
const ROWS = [206, 236, 268];
const BASKET = { lefts: [-150, 670], top: 76, width: 280, height: 340 } as const;
const SKY = 0x141a52;
const WOOD = 0xdea67e;

/** Sky, spectators, floor and baskets. Creatures and ball are drawn between the back and the front of a basket. */
export class Court {
  readonly bodies: Layer;
  readonly balls: Layer;
  private readonly rows: Thing[];
  private readonly nets: Thing[][] = [[], []];
  /** How much each net swings, and how excited the crowd is. */
  private readonly swing = [0, 0];
  private joy = 0;
  private time = 0;

  constructor(screen: CupScreen) {
    const sky = screen.layer('sky', { fill: SKY, parallax: 0.4 });
    const wide = [sky.picture('sky', ALL.x, ALL.y, ALL.width, ALL.height)];
    const crowd = screen.layer('audience', { parallax: 0.7 });
    this.rows = ROWS.map((y, frame) => crowd.picture('audience', ALL.x, y, ALL.width, 100, { frame }));
    const ground = screen.layer('floor');
    const below = ground.picture('', ALL.x, 540, ALL.width, 10, { originY: 0, tint: WOOD });
    wide.push(below, ...this.rows, ground.picture('floor', ALL.x, FLOOR.y, ALL.width, FLOOR.height));
    // Very wide windows stretch the pictures, and tall windows show more of the floor.
    below.follows(() => {
      const { x, y, w, h } = screen.seen;
      for (const thing of wide) thing.width = Math.max(ALL.width, 2 * (ALL.x - x) + 40, w + 40);
      below.height = Math.max(10, y + h - 535);
    });
    const backs = screen.layer('baskets');
    this.basket(backs, 'koshobruch');
    this.net(backs, 'koshnetvert1');
    this.bodies = screen.layer('players');
    this.balls = screen.layer('ball');
    const fronts = screen.layer('nets');
    this.net(fronts, 'koshnetvert2');
    this.basket(fronts, 'obruc');
  }

  /** Lets a net swing because a ball has fallen through it. */
  swish(ring: Side, strength = 1): void {
    this.swing[ring] = strength;
  }

  cheer(joy: number): void {
    this.joy = Math.max(this.joy, joy);
  }

  step(seconds: number): void {
    this.time += seconds;
    this.joy *= 0.35 ** seconds;
    this.rows.forEach((row, i) => {
      row.y = ROWS[i]! - Math.abs(Math.sin(this.time * (5 + i) + i * 1.3)) * (1.5 + 13 * this.joy);
    });
    this.nets.forEach((nets, side) => {
      this.swing[side]! *= 0.02 ** seconds;
      const swing = this.swing[side]! * Math.sin(this.time * 26);
      for (const net of nets) {
        net.height = BASKET.height * (1 + 0.3 * swing);
        net.width = BASKET.width * (1 - 0.16 * swing);
      }
    });
  }

  private basket(layer: Layer, name: string): void {
    BASKET.lefts.forEach((left, frame) => {
      layer.picture(name, left + BASKET.width / 2, BASKET.top + BASKET.height / 2, BASKET.width, BASKET.height, {
        frame,
      });
    });
  }

  /** The pictures of the nets hang from the rings. */
  private net(layer: Layer, name: string): void {
    BASKET.lefts.forEach((left, frame) => {
      const x = RINGS[frame as Side];
      const net = layer.picture(name, x, RING_HEIGHT, BASKET.width, BASKET.height, {
        frame,
        originX: (x - left) / BASKET.width,
        originY: (RING_HEIGHT - BASKET.top) / BASKET.height,
      });
      this.nets[frame]!.push(net);
    });
  }
}
