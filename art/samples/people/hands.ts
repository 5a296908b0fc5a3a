import type { Canvas } from '../../base/canvas.ts';
import { gloves, ownEyes, type Who } from '../../figures/index.ts';
import { heldBow, nockedArrow, sight } from '../../figures/own-eyes/held-bow.ts';
import { pointingHand } from '../../figures/own-eyes/pointing-hand.ts';
import { board, GRASS, K } from './board.ts';

const KEEPER: Who = { shirt: ['#1c2440', '#ffc21f'], gloves: ['#ff4f8b', '#ffffff'], palm: '#fff6e0' };
const ARCHER: Who = {
  skin: '#e9a874',
  accessory: '#d8283a',
  band: '#ffd23c',
  wood: '#7a4224',
  feather: '#ffd23c',
  shirt: ['#2358dc', '#ffffff'],
  gloves: ['#7a4a2a', '#ffd23c'],
};

/** Hands as their owner sees them: of a keeper, of an archer, and one that shows where to press. */
export const ownHands = (): Canvas =>
  board(780, 300, GRASS, (c) => {
    const view = { w: 400 * K, h: 250 * K, span: 52, middle: [0, -6] as [number, number], density: K };
    c.drawImage(ownEyes(gloves({ gap: 16 }), KEEPER, view), 0, 50 * K);
    const cut = [100, -60, 300, 560] as const;
    for (const picture of [heldBow(ARCHER, cut), sight(ARCHER, cut)])
      c.drawImage(picture, 430 * K, 0, 161 * K, 300 * K);
    c.drawImage(nockedArrow(ARCHER, [220, 100, 401, 387], [228, 108], [608, 473]), 494 * K, 86 * K, 215 * K, 207 * K);
    c.drawImage(pointingHand(88, 131, { gloves: ['#fff6e6', '#2e9df2'] }), 720 * K, 20 * K, 44 * K, 66 * K);
  });
