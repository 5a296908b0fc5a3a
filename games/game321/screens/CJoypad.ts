import { Container, Rectangle, type Sprite, type Texture } from 'pixi.js';
import { ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { distanceV2, type Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { halves } from '../../../kits/class-per-file-studio/widgets/CToggle.ts';
import { quad } from '../../../platform/ease.ts';
import type { Touch } from '../../../platform/pointers.ts';
import { settings } from '../globals.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT, FPS_TIME } = settings;
/** Milliseconds between two shots. */
const PAUSE = 1000;
const BACK = 0.2;
/** A finger that only holds the phone moves at most this many pixels. */
const HOLDS = 24;

type Fire = { callback: (...values: unknown[]) => void; owner: unknown; values: unknown[] };

/** A joystick for the left thumb. A thumb on the right half of the screen shoots. */
export class CJoypad {
  readonly _iJoypadRadius: number;
  /** The stick is at rest when it is less than this far from its centre. */
  readonly _iActivationTolerance: number;
  _iCurRadius = 0;
  _iCurAngle = 0;
  /** Time of the last shot, in milliseconds of the game's time. */
  _iPreventDoubleTap = now();
  private readonly base = new Container();
  private readonly stick: Sprite;
  private readonly area = new Container({
    // Larger than any window.
    hitArea: new Rectangle(-CANVAS_WIDTH, -CANVAS_HEIGHT, 3 * CANVAS_WIDTH, 3 * CANVAS_HEIGHT),
  });
  private readonly fires = new Map<number, Fire>();
  /** The finger that steers, and the finger that has steered last. */
  private finger: number | undefined;
  private steered: number | undefined;
  /** All fingers on the left half, with the places where they came down or last steered. */
  private readonly steering = new Map<number, Spot>();

  constructor(
    sprite: Texture,
    x: number,
    y: number,
    parent: Container,
    private readonly isFixed: boolean,
  ) {
    const [ring, knob] = halves(sprite);
    this._iJoypadRadius = sprite.height / 2;
    this._iActivationTolerance = sprite.height / 30;
    this.base.addChild(createCentred(ring!));
    this.stick = this.base.addChild(createCentred(knob!));
    this.base.position.set(x, y);
    this.base.visible = isFixed;
    parent.addChild(this.area);
    this.area.addChild(this.base);
    listen(this.area, {
      press: (touch) => this.onPressStart(touch),
      move: (touch) => this.onPressMove(touch),
      release: ({ id }) => {
        this.steering.delete(id);
        this.onPressRelease();
      },
    });
  }

  addFireButtonListener(event: number, callback: Fire['callback'], owner?: unknown, ...values: unknown[]): void {
    this.fires.set(event, { callback, owner, values });
  }

  /** Angle of the stick, clockwise from the right, or null if it is at rest. */
  update(): number | null {
    return this._iCurRadius > this._iActivationTolerance ? this._iCurAngle : null;
  }

  onPressStart(touch: Touch): void {
    if (touch.x >= CANVAS_WIDTH / 2) {
      this.fire();
      return;
    }
    this.steering.set(touch.id, touch);
    if (this._iCurRadius <= HOLDS) this.take(touch);
  }

  private take({ id, x, y }: Touch): void {
    this.finger = this.steered = id;
    this._iCurRadius = 0;
    if (this.isFixed) return;
    this.base.position.set(x, y);
    this.stick.position.set(0, 0);
    this.base.visible = true;
  }

  onPressMove(touch: Touch): void {
    const { id, x, y } = touch;
    const from = this.steering.get(id);
    // A shot or a finger that holds the phone may have taken the stick from the thumb. Moving the thumb takes it back.
    if (from && id !== this.finger && this._iCurRadius <= HOLDS)
      if (id === this.steered || distanceV2(from, touch) > HOLDS) this.take(touch);
    if (!this.base.visible || id !== this.finger) return;
    this.steering.set(id, { x, y });
    const [dx, dy] = [x - this.base.x, y - this.base.y];
    this._iCurAngle = Math.atan2(dy, dx);
    this._iCurRadius = Math.hypot(dx, dy);
    const part = Math.min(1, this._iJoypadRadius / (this._iCurRadius || 1));
    this.stick.position.set(dx * part, dy * part);
  }

  /** Releases the stick when any finger is lifted, even one that has only fired. */
  onPressRelease(): void {
    this.finger = undefined;
    this._iCurRadius = this._iCurAngle = 0;
    if (this.isFixed) ticker().feedback.to(this.stick, { x: 0, y: 0 }, BACK, { ease: quad.out });
    else this.base.visible = false;
  }

  unload(): void {
    this.area.destroy({ children: true });
  }

  private fire(): void {
    if (now() - this._iPreventDoubleTap <= PAUSE) return;
    this._iPreventDoubleTap = now();
    const fire = this.fires.get(settings.ON_MOUSE_DOWN);
    fire?.callback.call(fire.owner, ...fire.values);
  }
}

const now = () => ticker().ticks * FPS_TIME;
