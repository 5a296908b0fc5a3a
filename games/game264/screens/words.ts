import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Written } from '../../../kits/event-sheet/cups/parts/lettering.ts';
import { Burst } from '../../../kits/event-sheet/scene/burst.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import { back } from '../../../platform/ease.ts';
import { RING_HEIGHT, RINGS, type Side } from '../rules/court.ts';
import type { Happening, Match } from '../rules/match.ts';

const GOLD = 0xffd23c;
/** A throw that is at most this many seconds early or late gets no comment. */
const FINE = 0.05;
/** A countdown begins when this many seconds are left for a throw. */
const COUNTED = 4;

/** Words over the court: special moves, the timing of throws, and the countdown. Also marks the player's creature. */
export class Words {
  private readonly layer: Layer;
  private readonly marker: Thing;
  private readonly clock: Written;
  private shown: Written | undefined;

  constructor(
    private readonly screen: CupScreen,
    private readonly game: Match,
    private readonly mine: Side,
  ) {
    this.layer = screen.layer('words');
    this.marker = this.layer.picture('marker', 0, 0, 32, 28);
    this.clock = screen.write(this.layer, 'bigtext', 0, 0, () => String(Math.ceil(game.clock)), { scale: 1.1 });
    this.clock.tint = 0xff9a7a;
  }

  /** Shows a large text in the middle for this many seconds. */
  say(text: string, seconds: number): void {
    const { screen, layer } = this;
    this.shown?.remove();
    const title = screen.write(layer, 'titletext', screen.width / 2, 150, text, { scale: 0.9, most: 620 });
    this.shown = title;
    title.zoom = 0.4;
    screen.time.to(title, { zoom: 1 }, 0.3, { ease: back.out });
    screen.time.to(title, { opacity: 0 }, 0.25, { delay: seconds, done: () => title.remove() });
  }

  hear({ what, side, value }: Happening): void {
    const { game, mine } = this;
    if (what === 'basket') {
      const ring = RINGS[side === 0 ? 1 : 0];
      this.sparks(ring);
      this.float(`+${game.ball.from === side ? game.ball.worth : 2}`, ring, RING_HEIGHT - 46, 1.3);
    }
    if (what === 'slam') this.say('SLAM!', 0.7);
    if (what === 'block') this.float('BLOCK!', game.ball.x, game.ball.y - 30, 0.9);
    if (what === 'steal') this.float('STEAL!', game.ball.x, game.ball.y - 80, 0.9);
    if (what === 'clock') this.say('TOO SLOW!', 0.7);
    if (side !== mine) return;
    const at = game.bodies[mine];
    if (what === 'perfect') this.float('PERFECT!', at.x, at.y - 178, 1);
    if (what === 'throw' && value !== undefined && Math.abs(value) > FINE)
      this.float(value < 0 ? 'EARLY' : 'LATE', at.x, at.y - 178, 0.75, 0xffffff);
  }

  step(): void {
    const { game, mine, marker, clock } = this;
    const me = game.bodies[mine];
    marker.visible = game.phase !== 'over';
    marker.x = me.x;
    marker.y = me.y - 186 + 3 * Math.sin(game.time * 6);
    const { holder } = game;
    clock.visible = holder >= 0 && game.phase === 'play' && game.clock < COUNTED;
    if (holder < 0) return;
    const body = game.bodies[holder as Side];
    clock.place(body.x + 46 * -body.face, body.y - 150);
  }

  private float(text: string, x: number, y: number, scale: number, tint = GOLD): void {
    const { screen, layer } = this;
    const at = Math.min(screen.width - 60, Math.max(60, x));
    const word = screen.write(layer, 'bigtext', at, Math.max(104, y), () => text, { scale });
    word.tint = tint;
    word.zoom = 0.5;
    screen.time.to(word, { zoom: 1 }, 0.2, { ease: back.out });
    screen.time.to(word, { y: word.y - 34, opacity: 0 }, 0.5, { delay: 0.45, done: () => word.remove() });
  }

  private sparks(x: number): void {
    const { cup } = this.screen;
    const options = { count: 22, speed: 190, speedSpread: 120, size: 20, sizeSpread: 12, acceleration: -150 };
    const sparks = new Burst('spark', x, RING_HEIGHT + 16, { ...options, gravity: 260, life: 0.9 }, cup.random);
    sparks.tint = GOLD;
    this.layer.add(sparks);
  }
}
