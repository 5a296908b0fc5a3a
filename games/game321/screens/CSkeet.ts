import { Container } from 'pixi.js';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import {
  type AnimatedSprite,
  createCentred,
  createSprite,
  cutFrames,
  range,
} from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { degreesToRadians } from '../../../kits/class-per-file-studio/numbers.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { halves } from '../../../kits/class-per-file-studio/widgets/CToggle.ts';
import { settings } from '../globals.ts';
import { Skeet } from '../rules/Skeet.ts';
import type { CGame } from './CGame.ts';

/** Canvas units per pixel in the pictures of the target and of its burst. */
const TARGET = 0.5;
const BURST = 4 / 3;
const BURST_GRID = { columns: 8, rows: 5 };
const WOBBLE = { angle: 7, seconds: 0.1 };
/** Speed in pixels per tick at which the trail is fully visible. */
const QUICK = 16;

const match = () => globals.s_oGame as CGame;

/** The picture and the sounds of a clay target. */
export class CSkeet extends Skeet {
  private readonly view = new Container();
  private readonly disc = createCentred(halves(getSprite('skeet'))[0]!);
  private readonly trail = createCentred(getSprite('trail'));
  private readonly explosion: AnimatedSprite;
  private readonly motion: TickMotion;

  constructor(
    startX: number,
    startY: number,
    parent: Container,
    endX: number,
    endY: number,
    type: number,
    frames: number,
    row: number,
  ) {
    const plan = { start: { x: startX, y: startY }, end: { x: endX, y: endY }, type, frames, row };
    super(settings, plan, match().timers);
    this.disc.scale.set(TARGET);
    this.trail.anchor.x = 1;
    this.trail.alpha = 0;
    this.view.position.set(startX, startY);
    this.view.addChild(this.trail, this.disc);
    this.motion = new TickMotion(startX, startY);
    this.explosion = createExplosion();
    parent.addChild(this.view, this.explosion);
  }

  unload(): void {
    if (!this.view.destroyed) this.view.destroy({ children: true });
  }

  draw(between: number): void {
    if (this.view.destroyed) return;
    this.motion.place(this.view, between);
    this.view.alpha = this.alpha;
  }

  /** Includes the space around the canvas that large windows show. */
  protected override inSight(): ReturnType<typeof seenArea> {
    const { left, top, right, bottom } = seenArea();
    const canvas = super.inSight();
    return {
      left: Math.min(left, canvas.left),
      top: Math.min(top, canvas.top),
      right: Math.max(right, canvas.right),
      bottom: Math.max(bottom, canvas.bottom),
    };
  }

  protected override launched(): void {
    playSound('disc_launch', 1, false);
  }

  protected override moved(): void {
    const { x, y } = this.view;
    this.motion.moveTo(this.at.x, this.at.y, this.size);
    if (this._bDestroyed) return;
    const [dx, dy] = [this.at.x - x, this.at.y - y];
    this.trail.rotation = Math.atan2(dy, dx);
    this.trail.alpha = Math.min(1, Math.hypot(dx, dy) / QUICK);
  }

  protected override broken(): void {
    const { disc, trail, explosion, at, size, view } = this;
    const { timers } = match();
    disc.texture = halves(getSprite('skeet'))[1]!;
    trail.alpha = 0;
    const angle = degreesToRadians(WOBBLE.angle);
    const wobble = { ease: undefined, repeat: Infinity, reflect: true };
    timers.to(disc, { rotation: angle }, WOBBLE.seconds / 2, {
      done: () => view.destroyed || timers.to(disc, { rotation: -angle }, WOBBLE.seconds, wobble),
    });
    explosion.position.set(at.x + 10 * size, at.y - 20 * size);
    explosion.scale.set(BURST * size);
    explosion.gotoAndPlay('explosion');
  }

  protected override ended(result: number): void {
    match().timers.stop(this.disc);
    this.unload();
    match().endStage(this._iIndex, result);
  }
}

/** The burst of the target. Before and after it, the last frame is shown, which is empty. */
function createExplosion(): AnimatedSprite {
  const image = getSprite('particle_skeet');
  const { columns, rows } = BURST_GRID;
  const [w, h] = [Math.max(1, image.width / columns), Math.max(1, image.height / rows)];
  const last = columns * rows - 1;
  return createSprite(
    {
      frames: cutFrames([image], w, h),
      regX: w / 2,
      regY: h / 2,
      framerate: 20,
      animations: { idle: { frames: [last] }, explosion: { frames: range(0, last), next: 'idle' } },
    },
    'idle',
  );
}
