import { angleTo, cosine, distance, type Point, sine } from '../../../kits/event-sheet/geometry/angles.ts';
import type { Layer } from '../../../kits/event-sheet/scene/layer.ts';
import { type Thing, Tiled } from '../../../kits/event-sheet/scene/thing.ts';
import type { Finger } from '../../../kits/event-sheet/scene/touches.ts';
import { quad } from '../../../platform/ease.ts';
import { steers } from '../../../platform/pointers.ts';
import { look } from '../rules/sight.ts';
import { BALL, isFree, onCloth } from '../rules/table.ts';
import type { Balls } from './balls.ts';
import type { Stage } from './stage.ts';

/** `gap`: pixels from the ball's middle to the cue's tip. `pull`: pixels that each lit bar draws the cue back. */
const CUE = { w: 1024, h: 24, gap: 50, pull: 9 };
/** The gauge: y of its lowest bar, distance between two bars, number of bars, and its size. */
const GAUGE = { x: 120, low: 1000, step: 30, bars: 10, w: 168, h: 350, y: 865 };
/** Speed of a shot for each lit bar, in pixels per second. */
const FORCE = 300;
const STRIKE = 0.07;
/** Pixels that a finger must move on the gauge before it can shoot. A tap doesn't shoot. */
const PULLED = 12;
/** Pixels around the cue ball within which a finger grabs it, if the player can move it. */
const GRIP = 75;
/**
 * Fine aiming. A thumb is as wide as a ball, but half a degree matters. So a finger that comes down within `near`
 * degrees of the line only corrects it: while the finger moves its `first` degrees around the white ball, the cue turns
 * by just a `share` of that angle.
 */
const FINE = { near: 5, first: 10, share: 0.2 };
/**
 * The cue's first direction is off by up to this many degrees, at random. After a perfectly straight shot, the balls
 * would run apart in the same way each time.
 */
const OPENING = 0.4;
const LINE = 16;
const TARGET_WAY = 150;
const HINT = { x: 150, from: 955, to: 745, seconds: 1.1 };

/** Layers for the lines of the shot, for the cue and for the gauge. */
interface CueLayers {
  lines: Layer;
  foreground: Layer;
  gui: Layer;
}

/** Degrees from one direction to another, by the shorter way. */
const turnOf = (from: number, to: number) => ((((to - from) % 360) + 540) % 360) - 180;

const finely = (turn: number) =>
  Math.abs(turn) < FINE.first ? turn * FINE.share : turn - Math.sign(turn) * FINE.first * (1 - FINE.share);

const heatOf = (level: number) => (level > 7 ? 2 : level > 4 ? 1 : 0);

/** The player's hand: it aims, places the white ball and shoots. */
export class Cue {
  /** Whether the player can move the white ball before the shot. */
  mayPlace = false;
  /** Whether a player can aim now. */
  active = false;
  angle: number;
  level = 0;
  private readonly cue: Thing;
  private readonly aim: Thing;
  private readonly way: Tiled;
  private readonly targetWay: Tiled;
  private readonly placing: Thing;
  private readonly bars: Thing[];
  private readonly hint: Thing;
  /** The fingers that aim, move the ball and hold the gauge. */
  private aiming: number | undefined;
  private moving: number | undefined;
  private pulling: Finger | undefined;
  /** Fingers that came down to aim. Only one of them steers, because another one may just hold the phone. */
  private readonly aimers = new Set<number>();
  /** Angles of the cue and of the finger when a fine correction began. */
  private corrects: { cue: number; finger: number } | undefined;
  private strikes = false;

  constructor(
    private readonly stage: Stage,
    private readonly balls: Balls,
    { lines, foreground, gui }: CueLayers,
    private readonly shot: (speed: number) => void,
  ) {
    const { screen, world } = stage;
    this.angle = OPENING * (2 * world.random() - 1);
    this.way = lines.add(new Tiled('cue_direction', 0, 0, { height: LINE, originX: 0 }));
    this.targetWay = lines.add(new Tiled('ball_direction', 0, 0, { height: LINE, originX: 0, width: TARGET_WAY }));
    this.aim = lines.picture('aim', 0, 0, BALL, BALL);
    this.placing = lines.picture('place', 0, 0, 120, 120);
    this.cue = foreground.picture('cue', 0, 0, CUE.w, CUE.h, { originX: 1 });
    const frame = gui.picture('gui_force_frame', GAUGE.x, GAUGE.y, GAUGE.w, GAUGE.h);
    this.bars = Array.from({ length: GAUGE.bars }, (_, i) =>
      gui.picture('gui_impact_force', GAUGE.x, GAUGE.low - GAUGE.step * i, 120, 18, { animation: 'Inactive' }),
    );
    this.hint = gui.picture('hand', HINT.x, HINT.from, 110, 128, { originY: 0.1 });
    gui.time.to(this.hint, { y: HINT.to }, HINT.seconds, { ease: quad.inOut, repeat: Infinity });
    const { touches } = screen;
    touches.onStart(undefined, (finger) => {
      this.forget(finger.id);
      if (!this.isReady || this.isPulled || touches.isOn(finger, frame)) return;
      const ball = balls.cueBall!.thing;
      if (this.mayPlace && distance(finger, ball) < GRIP) this.moving = finger.id;
      else this.beginToAim(finger, ball);
    });
    touches.onStart(frame, (finger) => {
      if (this.isReady) this.pulling ??= finger;
    });
    touches.onEnd(undefined, ({ id }) => {
      if (this.pulling?.id === id) this.letGo(this.pulling);
    });
    screen.rule(() => this.follow());
  }

  private get isReady(): boolean {
    return this.active && !this.strikes && this.balls.cueBall !== undefined && this.stage.screen.timeScale > 0;
  }

  /** Whether the finger on the gauge has moved. While it only rests there, the other hand can aim. */
  private get isPulled(): boolean {
    return Number.isNaN(this.pulling?.x);
  }

  private follow(): void {
    const { balls, stage } = this;
    const { down } = stage.screen.touches;
    const ball = balls.cueBall?.thing;
    const held = (id: number | undefined) => (this.isReady ? down.find((finger) => finger.id === id) : undefined);
    if (!this.isReady) this.aimers.clear();
    const steering = down.find((finger) => this.aimers.has(finger.id) && steers(finger));
    if (steering && ball && steering.id !== this.aiming && !this.isPulled) this.beginToAim(steering, ball);
    const moving = held(this.moving);
    const aiming = held(this.aiming);
    if (!moving) this.moving = undefined;
    if (!aiming) this.aiming = undefined;
    if (moving && ball) this.moveBall(ball, moving);
    if (aiming && ball && distance(ball, aiming) > BALL) this.turn(angleTo(ball, aiming));
    this.pull(held(this.pulling?.id));
    this.show(ball);
  }

  /**
   * Forgets the last touch with this id. The mouse always has the same id, and can be pressed again before a step has
   * noticed its release.
   */
  private forget(id: number): void {
    this.aimers.delete(id);
    if (this.moving === id) this.moving = undefined;
    if (this.aiming === id) this.aiming = undefined;
    if (this.pulling?.id === id) this.pull(undefined);
  }

  private beginToAim(finger: Finger, ball: Point): void {
    const to = angleTo(ball, finger);
    this.aiming = finger.id;
    this.aimers.add(finger.id);
    this.corrects = Math.abs(turnOf(this.angle, to)) < FINE.near ? { cue: this.angle, finger: to } : undefined;
  }

  private turn(to: number): void {
    const { corrects } = this;
    this.angle = corrects ? corrects.cue + finely(turnOf(corrects.finger, to)) : to;
  }

  private moveBall(ball: Thing, to: Point): void {
    const at = onCloth(to);
    if (isFree(at, this.balls.others)) ball.place(at.x, at.y);
  }

  /** The gauge follows the finger upwards. It returns to 0 when the finger is gone. */
  private pull(finger: Finger | undefined): void {
    const { pulling } = this;
    if (!pulling) return;
    if (finger) {
      const { low, step, bars } = GAUGE;
      this.level = Math.max(0, Math.min(bars, Math.round((low + step - finger.y) / step)));
      // NaN marks a finger that has moved. Its x isn't needed here.
      if (Math.abs(finger.y - pulling.from.y) > PULLED) pulling.x = Number.NaN;
      return;
    }
    this.pulling = undefined;
    this.level = 0;
  }

  /** Shoots when the finger is lifted, unless it only tapped the gauge. */
  private letGo(pulling: Finger): void {
    this.pulling = undefined;
    const isMeant = Number.isNaN(pulling.x) && this.level > 0 && this.isReady;
    if (isMeant) this.strike();
    else this.level = 0;
  }

  private strike(): void {
    const { stage, level } = this;
    this.strikes = true;
    stage.world.hasShot = true;
    // The cue moves forward before it hits the ball.
    stage.screen.time.to(this, { level: -4 }, STRIKE, {
      ease: quad.in,
      done: () => {
        this.strikes = this.mayPlace = false;
        this.level = 0;
        this.shot(level * FORCE);
      },
    });
  }

  private show(ball: Thing | undefined): void {
    const { cue, aim, way, targetWay, placing, bars, hint, angle, level } = this;
    const isShown = ball !== undefined && (this.active || this.strikes);
    cue.visible = isShown;
    aim.visible = way.visible = isShown && !this.strikes;
    placing.visible = aim.visible && this.mayPlace;
    targetWay.visible = false;
    hint.visible = aim.visible && !this.stage.world.hasShot && !this.pulling;
    bars.forEach((bar, i) => {
      const isLit = i < level;
      bar.animation = isLit ? 'Active' : 'Inactive';
      bar.frame = isLit ? heatOf(i + 1) : 0;
    });
    if (!ball) return;
    const back = CUE.gap + level * CUE.pull;
    cue.angle = angle;
    cue.place(ball.x - cosine(angle) * back, ball.y - sine(angle) * back);
    placing.place(ball.x, ball.y);
    const { end, target } = look(ball, angle, this.balls.others);
    aim.place(end.x, end.y);
    const start = BALL / 2 + 6;
    way.place(ball.x + cosine(angle) * start, ball.y + sine(angle) * start);
    way.angle = angle;
    way.width = Math.max(0, distance(ball, end) - BALL / 2 - start);
    if (!target || !aim.visible) return;
    const struck = this.balls.others[target.index]!;
    targetWay.visible = true;
    targetWay.angle = target.angle;
    targetWay.place(struck.x + cosine(target.angle) * start, struck.y + sine(target.angle) * start);
  }
}
