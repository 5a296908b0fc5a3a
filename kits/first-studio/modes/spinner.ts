/*
 * Turns a group of elements around the middle of the screen, by finger or by its own momentum.
 * Each frame, `update` turns the pointer's movement into an angle or a change of speed, and
 * `coast` then applies speed and friction. Drawing starts from the stored unturned matrices and
 * `curAngle`, so rounding errors don't build up in the elements. A resize moves these matrices and
 * the pivot together.
 */
import type { Matrix } from 'pixi.js';
import type { ModeKind } from '../levels/game.ts';
import type { MovieClipExt } from '../levels/movie-clip-ext.ts';
import { GameMode } from './game-mode.ts';

const FOLDER = 'SpinnerParts';
const TURN = 2 * Math.PI;
/** Share of the speed that is left after 1/60 second. */
const FRICTION = 0.993;
const FRAME = 1000 / 60;
/** If the spinner is slower than this, it follows the finger. */
const SLOW = 0.001;
const FLING = 15;

/** A toy in the middle of the screen that the player turns and spins. This game has no end. */
export class SpinnerMode extends GameMode {
  private readonly parts: readonly { element: MovieClipExt; place: Matrix }[];
  private readonly pivot: { x: number; y: number };
  curAngle = 0;
  /** Radians per millisecond. */
  rotSpeed = 0;
  private lastAngle = 0;
  private gain = 0;
  private holds = false;

  constructor() {
    super();
    const { desk } = this;
    const spinner = desk.getElementByNameInFolder('spinner', FOLDER);
    this.parts = desk.getElementsByFolderName(FOLDER).map((element) => {
      element.updateLocalTransform();
      return { element, place: element.localTransform.clone() };
    });
    this.pivot = spinner ? { x: spinner.x, y: spinner.y } : { x: 650, y: 300 };
    this.onResize();
  }

  override onResize(): void {
    const { left, right, top, bottom } = this.desk.seen;
    const { pivot } = this;
    const [x, y] = [(left + right) / 2, (top + bottom) / 2];
    // Shifts by the distance from the old pivot, so the pivot may change only after this loop.
    // From 300, 200 to 650, 300, each part moves by 350, 100.
    for (const { place } of this.parts) place.translate(x - pivot.x, y - pivot.y);
    Object.assign(pivot, { x, y });
    this.draw();
  }

  override update(milliseconds: number): void {
    const { desk, pivot } = this;
    const isDown = this.main.isGamePressed;
    const isBlocked = (isDown || this.holds) && this.isBlocked;
    if ((isDown || this.holds) && !isBlocked) {
      const { x, y } = desk.getMouseCoordsInLevels();
      const angle = Math.atan2(pivot.y - y, pivot.x - x);
      // A new touch starts with no turn. Otherwise the spinner would jump by the angle since the
      // last touch.
      if (!this.holds) {
        this.lastAngle = angle;
        this.gain = 0;
      }
      // Stays true until the first frame after the release, which gives the fling exactly one
      // frame.
      this.holds = isDown;
      // Wraps the difference into −π to π. From 3.1 to −3.1 the finger has turned by about 0.08,
      // not by −6.2.
      const turned = Math.atan2(Math.sin(angle - this.lastAngle), Math.cos(angle - this.lastAngle));
      this.lastAngle = angle;
      const reach = Math.hypot(pivot.x - x, pivot.y - y);
      const gain = ((reach * Math.sign(turned)) / 500) * (milliseconds / 10000);
      this.gain = (this.gain + gain) / 2;
      if (isDown && Math.abs(this.rotSpeed) < SLOW) {
        this.rotSpeed = 0;
        this.curAngle += turned;
        this.draw();
        return;
      }
      // A finger at rest adds 0, and one that moves against the spin brakes it.
      this.rotSpeed += isDown ? gain : FLING * this.gain;
    }
    this.coast(milliseconds);
  }

  /** Whether a tool or the next button is under the pointer. */
  private get isBlocked(): boolean {
    const { desk } = this;
    const { nextBtn } = desk.buttons;
    return desk.tools.isUnderPointer() || (nextBtn?.visible === true && desk.hitsMouse(nextBtn));
  }

  private coast(milliseconds: number): void {
    if (this.rotSpeed === 0) return;
    this.curAngle = (this.curAngle + this.rotSpeed * milliseconds) % TURN;
    // The exponent makes friction independent of the frame rate: a frame of 1/30 second applies
    // 0.993 twice.
    this.rotSpeed *= FRICTION ** (milliseconds / FRAME);
    this.draw();
  }

  private draw(): void {
    const { x, y } = this.pivot;
    for (const { element, place } of this.parts) {
      const turned = place.clone();
      if (element.name !== 'center') turned.translate(-x, -y).rotate(this.curAngle).translate(x, y);
      element.setFromMatrix(turned);
    }
  }
}

export const SPINNER: ModeKind = { flag: 'isSpinnMode', make: () => new SpinnerMode() };
