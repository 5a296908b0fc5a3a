import { Container, Sprite, type Texture } from 'pixi.js';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { tweensIn } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred, range } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Spot } from '../../../kits/class-per-file-studio/numbers.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { playSound } from '../../../kits/class-per-file-studio/sound.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import muzzles from '../assets/tables/muzzles.json';
import { settings } from '../globals.ts';
import { aimFrame, reloadFrame, Shooter, turnFrame } from '../rules/Shooter.ts';
import { Cartridges } from './Cartridges.ts';
import type { CGame } from './CGame.ts';

/** Pixels per canvas unit in the shooter's pictures. */
const FINE = 1.15;
/** Frames of the reload in which the gun is open, and in which the hand leaves the pouch. */
const OPEN = reloadFrame(8);
const LOADS = reloadFrame(12);
const FLASH = 0.09;
const SMOKE = { seconds: 0.7, rise: 36 };

/** The picture and the sounds of the shooter in the lower left corner. */
export class CPlayer extends Shooter {
  private readonly frames: Record<string, Texture>;
  private readonly corner: Container;
  private readonly figure: Sprite;
  private readonly flash: Sprite;
  private readonly smoke: Sprite;
  private readonly cartridges: Cartridges;

  constructor(
    parent: Container,
    private readonly tweens: Tweens = tweensIn(parent),
  ) {
    super(settings);
    const names = [
      ...range(0, 9).map(aimFrame),
      ...range(0, 24).map(reloadFrame),
      ...range(0, 23).map((i) => turnFrame(Math.floor(i / 8), i % 8)),
    ];
    this.frames = Object.fromEntries(names.map((name) => [name, getSprite(name)]));
    const corner = parent.addChild(new Container());
    this.corner = corner;
    this.flash = corner.addChild(createCentred(getSprite('flash')));
    this.smoke = corner.addChild(createCentred(getSprite('smoke')));
    this.flash.alpha = this.smoke.alpha = 0;
    this.figure = corner.addChild(new Sprite({ anchor: { x: 0, y: 1 }, scale: 1 / FINE }));
    this.cartridges = new Cartridges(corner, tweens);
    this.playIdle();
  }

  /** Shows flash and smoke at the end of the gun. */
  fire(scope: Spot): void {
    const { tweens, flash, smoke } = this;
    const [row, column] = this.cellOf(scope);
    const [x, y] = muzzles[row]![column]! as [number, number];
    for (const sprite of [flash, smoke]) {
      tweens.stop(sprite);
      sprite.position.set(x, y - settings.CANVAS_HEIGHT);
      sprite.alpha = 1;
    }
    flash.rotation = x + y;
    tweens.to(flash, { alpha: 0 }, FLASH, { delay: FLASH / 2 });
    smoke.scale.set(0.4);
    tweens.to(smoke.scale, { x: 1.3, y: 1.3 }, SMOKE.seconds);
    tweens.to(smoke, { alpha: 0, y: smoke.y - SMOKE.rise }, SMOKE.seconds);
  }

  protected override show(frame: string): void {
    this.figure.texture = this.frames[frame]!;
    if (frame === OPEN) this.cartridges.leap();
    if (frame === LOADS) this.cartridges.load();
    // Tablets show more below the canvas and less at its sides. The shooter stands in the visible corner.
    const { left, bottom } = seenArea();
    this.corner.position.set(Math.max(0, left), Math.max(settings.CANVAS_HEIGHT, bottom));
  }

  protected override reloading(): void {
    playSound('reload', 1, false);
  }

  protected override ready(): void {
    (globals.s_oGame as CGame).playerReadyToShot();
  }
}
