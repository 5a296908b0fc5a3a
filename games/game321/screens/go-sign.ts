import type { Container } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';

const SIZE = 0.86;

/** Tells that a tap leads on from a panel, at its lower right corner: the tap may be anywhere. */
export function addGoSign(panel: Container, tweens: Tweens, board: { width: number; height: number }): void {
  const sign = panel.addChild(createCentred(getSprite('but_yes'), board.width / 2 - 44, board.height / 2 - 52));
  sign.scale.set(SIZE);
  tweens.to(sign.scale, { x: SIZE * 1.1, y: SIZE * 1.1 }, 0.55, { ease: quad.inOut, repeat: Infinity, reflect: true });
}
