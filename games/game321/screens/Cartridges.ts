import type { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';

// Positions are measured from the lower left corner of the shooter's pictures.
/** Where the gun opens, and where the shooter takes new cartridges from. */
const BREECH = { x: 226, y: -142 };
const POUCH = { x: 194, y: -88 };
/** Fired cartridges jump back over the shooter's arm, then fall. */
const LEAP = [
  { x: 78, top: 92, turn: -7 },
  { x: 40, top: 122, turn: -10 },
];
const RISES = 0.2;
const FALLS = 0.4;
const LOADS = 0.16;

/** The two cartridges of a stage. They are visible while the shooter reloads. */
export class Cartridges {
  private readonly pair: Sprite[];

  constructor(
    parent: Container,
    private readonly tweens: Tweens,
  ) {
    this.pair = LEAP.map(() => parent.addChild(createCentred(getSprite('cartridge'))));
    for (const one of this.pair) one.alpha = 0;
  }

  /** Throws the fired cartridges out of the open gun. */
  leap(): void {
    const { tweens } = this;
    for (const [i, one] of this.pair.entries()) {
      const { x, top, turn } = LEAP[i]!;
      this.put(one, BREECH.x, BREECH.y, -0.6);
      tweens.to(one, { x: BREECH.x - x, rotation: turn }, RISES + FALLS);
      tweens.to(one, { y: BREECH.y - top }, RISES, {
        ease: quad.out,
        done: () => tweens.to(one, { y: BREECH.y + 60 }, FALLS, { ease: quad.in }),
      });
      tweens.to(one, { alpha: 0 }, 0.12, { delay: RISES + FALLS - 0.12 });
    }
  }

  /** Moves new cartridges from the pouch into the gun. */
  load(): void {
    for (const [i, one] of this.pair.entries()) {
      this.put(one, POUCH.x + 9 * i, POUCH.y, 0.75);
      this.tweens.to(one, { x: BREECH.x + 7 * i, y: BREECH.y - 4 }, LOADS, { done: () => (one.alpha = 0) });
    }
  }

  private put(one: Sprite, x: number, y: number, rotation: number): void {
    this.tweens.stop(one);
    one.position.set(x, y);
    one.rotation = rotation;
    one.alpha = 1;
  }
}
