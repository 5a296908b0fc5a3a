import { Container } from 'pixi.js';
import { getSprite, stage } from '../../../kits/class-per-file-studio/globals.ts';
import {
  type AnimatedSprite,
  createBitmap,
  createSprite,
  cutFrames,
} from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { TickMotion } from '../../../kits/class-per-file-studio/motion/TickMotion.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import { settings } from '../globals.ts';
import { Stick, type StickPlan } from '../rules/Stick.ts';

/** The frames are this many times larger than the figures on the canvas. */
const FINE = 2;
const FRAME = { w: 140 * FINE, h: 110 * FINE };
/** The visible part of a rod, and the distance from the edge of its picture to its middle. */
const ROD = { top: 145, length: 718, middle: 21 };
/** A rod that is slower than this reaches its limit without a sound. */
const LOUD = 2.5;

/** The visible rod with its figures. */
export class CStick extends Stick {
  private readonly _oContainer: Container;
  private readonly _aSpritesPlayer: AnimatedSprite[];
  private readonly motion: TickMotion;

  constructor(
    x: number,
    y: number,
    colour: number,
    top: number,
    bottom: number,
    figures: StickPlan['figures'],
    role: number,
    speed: number,
    parent: Container = stage(),
  ) {
    super(settings, { x, y, colour, top, bottom, figures, role }, speed);
    const isBlue = colour === settings.BLUE_STICK;
    // The rod's picture doesn't move, because a rod looks the same everywhere. Only its figures move.
    const rod = parent.addChild(createBitmap(getSprite('stick')));
    rod.position.set(x - ROD.middle, ROD.top);
    rod.height = ROD.length;
    this._oContainer = parent.addChild(new Container());
    const frames = cutFrames([getSprite(isBlue ? 'player_blue' : 'player_red')], FRAME.w, FRAME.h);
    this._aSpritesPlayer = this.getEdges().map((edge) => {
      const figure = createSprite(
        {
          frames,
          regX: FRAME.w / 2,
          regY: FRAME.h / 2,
          framerate: settings.FPS,
          animations: { idle: { frames: [0] }, shot: { frames: [1, 2, 3], next: 'idle', speed: 0.5 } },
        },
        'idle',
      );
      figure.scale.set(1 / FINE);
      figure.position.set(x, edge.getModel().m_pCenter().getY());
      return this._oContainer.addChild(figure);
    });
    this.motion = new TickMotion(0, 0);
  }

  draw(between: number): void {
    this.motion.place(this._oContainer, between);
  }

  override update(): void {
    super.update();
    this.motion.moveTo(0, this._iY - this.plan.y);
  }

  override onShot(): void {
    for (const figure of this._aSpritesPlayer) figure.gotoAndPlay('shot');
  }

  protected override stopped(speed: number): void {
    if (speed > LOUD) playSound('stick', Math.min(1, speed / this._iSpeed), false);
  }
}
