import { Animation } from '../../../kits/event-sheet/behaviours/animation.ts';
import { fade } from '../../../kits/event-sheet/behaviours/fade.ts';
import { spring } from '../../../kits/event-sheet/behaviours/spring.ts';
import { ScrollTo } from '../../../kits/event-sheet/behaviours/window.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen } from '../../../kits/event-sheet/scene/screen.ts';
import { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Random } from '../../../platform/random.ts';
import type { Monster } from '../rules/monster.ts';
import { perspective } from '../rules/pitch.ts';
import { write } from './lettering.ts';

const FILMS = { explosion: { size: 190, frames: 9, speed: 16 }, dust: { size: 76, frames: 7, speed: 14 } };
const DROPS = {
  count: 20,
  speed: 260,
  speedSpread: 300,
  size: 32,
  sizeSpread: 22,
  acceleration: -260,
  gravity: 460,
  life: 0.8,
};

/** Kinds of monsters with grey and with orange drops. An explosion uses both. */
const GREY = 2;
const ORANGE = 6;

interface Place {
  x: number;
  y: number;
}

/** Short effects: flashes, explosions, and points that rise. */
export class Effects {
  private readonly camera: ScrollTo;

  constructor(
    private readonly screen: GameScreen,
    /** A layer above everything on the pitch. The layer for the points is above this one. */
    private readonly layer: Layer,
    private readonly scores: Layer,
    private readonly random: Random,
  ) {
    const middle = new Thing('middle', screen.width / 2, screen.height / 2);
    this.camera = screen
      .layer('camera')
      .add(middle)
      .does(new ScrollTo(screen, middle, random));
  }

  /** Shakes the whole screen. */
  shake(magnitude: number): void {
    this.camera.shake(magnitude, 0.35);
  }

  /** Shows a flash where the ball hits something. */
  hit({ x, y }: Place, size = 0.5): void {
    const width = 2 * 100 * size * perspective(y);
    const flash = this.layer.picture('hit', x, y, width, width, { angle: 360 * this.random() });
    spring(this.screen, flash, 0.4, 0.16);
    fade(this.screen, flash, 0.14, { wait: 0.08, remove: true });
  }

  /** A monster bursts into drops in the colour of its skin. */
  burst({ enemyKind, x, y }: Monster): void {
    const middle = { x, y: y - 36 * perspective(y) };
    this.drops(enemyKind, middle);
    this.hit(middle, 0.75);
  }

  /** The car explodes with its bomb: fire, smoke and flying pieces. */
  explode({ x, y }: Place): void {
    for (const side of [-1, 1]) this.film('dust', { x: x + 44 * side, y: y - 10 });
    this.film('explosion', { x, y: y - 20 });
    for (const kind of [GREY, ORANGE]) this.drops(kind, { x, y: y - 20 });
    this.hit({ x, y: y - 20 }, 1.5);
    this.shake(14);
  }

  private drops(kind: number, { x, y }: Place): void {
    const size = perspective(y);
    const drops = { ...DROPS, size: DROPS.size * size, speed: DROPS.speed * size };
    this.layer.add(new Burst('drop', x, y, drops, this.random)).frame = kind;
  }

  film(name: keyof typeof FILMS, { x, y }: Place): void {
    const { size, frames, speed } = FILMS[name];
    const width = size * perspective(y);
    const thing = this.layer.picture(name, x, y, width, width);
    thing.does(new Animation(thing)).play('', { frames, speed, done: () => thing.remove() });
  }

  /** A ball bounces back from what it has hit, and disappears. */
  rebound({ x, y }: Place): void {
    const size = 36 * perspective(y);
    const ball = this.layer.picture('ball', x, y, size, size, { frame: 3 });
    const { time } = this.screen;
    time.to(ball, { x: x + (this.random() - 0.5) * 130, width: size * 0.8, height: size * 0.8 }, 0.45);
    time.to(ball, { y: y + 34 }, 0.45, { ease: (t) => t * (2.6 * t - 1.6) });
    fade(this.screen, ball, 0.2, { wait: 0.25, remove: true });
  }

  /** Points rise from a place and fade. */
  score(points: number, { x, y }: Place): void {
    const scale = points >= 10 ? 0.74 : 0.5;
    // Points that appear at the same time are placed apart.
    const left = Math.min(410, Math.max(40, x + 50 * (this.random() - 0.5)));
    const top = y - 40 - 30 * this.random();
    const text = write(this.scores, 'titletext', left, top, () => `+${points}`, { scale });
    spring(this.screen, text, 0.4, 0.25);
    this.screen.time.to(text, { y: top - 65 }, 0.95);
    fade(this.screen, text, 0.3, { wait: 0.65, remove: true });
  }
}
