import type { Container } from 'pixi.js';
import { quad } from '../../../platform/ease.ts';
import type { Tweens } from '../../../platform/tweens.ts';
import { getSprite } from '../globals.ts';
import { createCentred } from '../motion/sprites.ts';

const SIZE = 0.86;

/** Adds a sign to a panel's lower right corner. It shows that a tap continues the game. The tap can be anywhere. */
export function addGoSign(panel: Container, tweens: Tweens, board: { width: number; height: number }): void {
  const sign = panel.addChild(createCentred(getSprite('but_yes'), board.width / 2 - 44, board.height / 2 - 52));
  sign.scale.set(SIZE);
  tweens.to(sign.scale, { x: SIZE * 1.1, y: SIZE * 1.1 }, 0.55, { ease: quad.inOut, repeat: Infinity, reflect: true });
}
