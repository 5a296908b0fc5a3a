import { cosine, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import type { GameScreen, Group } from '../../../kits/event-sheet/scene/screen.ts';
import type { Thing } from '../../../kits/event-sheet/scene/thing.ts';
import type { Match } from '../rules/match.ts';
import { BALL, GOAL, perspective } from '../rules/pitch.ts';
import { aimAt, reach, release } from '../rules/shot.ts';
import type { Buttons } from './buttons.ts';

const DOTS = 16;
const APART = 34;
const KICKS = ['Space', 'Enter', 'ArrowUp'];
const FULL = 100;
/**
 * A finger that held a full shot still shoots if it is lifted before the next finger's shot has this strength, in
 * percent. A thumb that only holds the phone stays down longer.
 */
const SOON = 30;
/** Degrees a second by which the arrow keys turn the aim. */
const TURNS = 80;

/** Lets the player aim and build up a shot with one finger or the keys. Dots show how far the shot would fly. */
export class Aim {
  private finger: number | 'keys' | undefined;
  /** The finger that held a full shot until the current finger took over. */
  private before: number | 'keys' | undefined;
  /** Direction in which the keys aim, in degrees to the right of straight ahead. */
  private turn = 0;
  private readonly dots: Thing[];
  /** Marks the place where the ball would land. */
  private readonly mark: Thing;

  constructor(
    private readonly screen: GameScreen,
    private readonly match: Match,
    private readonly group: Group,
    buttons: Buttons,
    layer: Layer,
  ) {
    const { touches } = screen;
    touches.onStart(undefined, ({ id, x, y }) => {
      if (!buttons.at({ x, y })) this.press(id, x, y);
    });
    touches.onEnd(undefined, ({ id, x, y, since = 0 }) => {
      const { globals } = match;
      if (this.before === id && this.finger !== undefined && globals.shotStrength < SOON) {
        this.finger = id;
        globals.shotStrength = FULL;
      }
      if (this.finger !== id) return;
      this.letGo(x, y);
      // The other thumb may have come down before this one was lifted.
      const next = touches.down.find((one) => (one.since ?? 0) > since && !buttons.at(one.from));
      if (next) this.press(next.id, next.x, next.y);
    });
    for (const key of KICKS) {
      screen.keys.onPress(key, () => this.press('keys', ...this.ahead));
      screen.keys.onRelease(key, () => {
        if (this.finger === 'keys' && !this.hasKey) this.letGo(...this.ahead);
      });
    }
    // These keys do nothing here, but without a listener they would scroll the page.
    for (const key of ['ArrowLeft', 'ArrowRight']) screen.keys.onPress(key, () => undefined);
    this.dots = Array.from({ length: DOTS }, () => layer.picture('dot', 0, 0, 0, 0));
    this.mark = layer.picture('mark', 0, 0, 0, 0);
    this.showDots();
  }

  /** Call it when the match begins. If a finger is already down, it begins to aim. */
  begin(): void {
    const { touches } = this.screen;
    const [held] = touches.down;
    if (held) this.press(held.id, held.x, held.y);
  }

  /** Call it in each step, before the match moves. */
  step(seconds: number): void {
    const { screen, match } = this;
    if (this.finger !== 'keys' && this.finger !== undefined) {
      const held = screen.touches.down.find(({ id }) => id === this.finger);
      if (held) Object.assign(match.finger, { x: held.x, y: held.y });
      else this.drop();
    }
    this.steer(seconds);
    this.showDots();
  }

  /** Cancels the shot that the player is building up, because of a pause or the end of the level. */
  drop(): void {
    this.finger = undefined;
    this.match.finger.down = false;
    this.match.globals.shotStrength = 0;
    this.showDots();
  }

  private press(finger: number | 'keys', x: number, y: number): void {
    const { screen, group, match } = this;
    const isPlay = group.active && screen.timeScale > 0 && match.globals.playerDead === 'no';
    // A finger that holds a full shot may be a thumb that only rests, so another finger can take over.
    const givesWay = match.globals.shotStrength >= FULL && this.finger !== finger;
    if (!isPlay || (this.finger !== undefined && !givesWay)) return;
    this.before = this.finger;
    this.finger = finger;
    Object.assign(this.match.finger, { x, y, down: true });
    this.match.globals.shotStrength = 0;
  }

  private letGo(x: number, y: number): void {
    Object.assign(this.match.finger, { x, y });
    this.finger = undefined;
    release(this.match);
  }

  /** The point at which the keys aim. */
  private get ahead(): [x: number, y: number] {
    return [BALL.x + 300 * sine(this.turn), BALL.y - 300 * cosine(this.turn)];
  }

  private steer(seconds: number): void {
    const { down } = this.screen.keys;
    const way = (down.has('ArrowRight') ? 1 : 0) - (down.has('ArrowLeft') ? 1 : 0);
    this.turn = Math.max(-75, Math.min(75, this.turn + way * TURNS * seconds));
    if (this.finger !== 'keys') return;
    const [x, y] = this.ahead;
    Object.assign(this.match.finger, { x, y });
    if (!this.hasKey) this.drop();
  }

  private get hasKey(): boolean {
    return KICKS.some((key) => this.screen.keys.down.has(key));
  }

  private showDots(): void {
    const { dots, mark, match } = this;
    const { finger, globals } = match;
    const way = aimAt(finger);
    // The net stops every shot.
    const far = Math.min(reach(globals.shotStrength), (GOAL.y - BALL.y) / way.y);
    const put = (thing: Thing, away: number, size: number) => {
      thing.place(BALL.x + way.x * away, BALL.y + way.y * away);
      thing.width = size * perspective(thing.y);
      thing.height = thing === mark ? thing.width / 2 : thing.width;
    };
    for (let i = 0; i < DOTS; i++) {
      const away = (i + 1) * APART;
      dots[i]!.visible = finger.down && away < far - APART / 2;
      put(dots[i]!, away, 20);
    }
    mark.visible = finger.down;
    put(mark, far, 60);
  }
}
