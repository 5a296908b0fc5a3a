import type { Container } from 'pixi.js';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { quad, sine } from '../../../platform/ease.ts';
import { GOLD, lettering } from './lettering.ts';

const COMES = 0.4;
const RISES = 1;
const RISE = 100;

/** The points for a hit, which rise from the target. */
export class CScoreText {
  constructor(points: number, x: number, y: number, parent?: Container) {
    const layer = new Layer(parent);
    const text = layer.addChild(createPoints());
    text.setNumber(points);
    text.position.set(x, y);
    text.alpha = 0;
    const { tweens } = layer;
    tweens.to(text, { alpha: 1 }, COMES, { ease: quad.in });
    tweens.to(text, { y: y - RISE }, RISES, { delay: COMES, ease: sine.in });
    tweens.to(text, { alpha: 0 }, RISES / 2, { delay: COMES + RISES / 2, done: () => layer.remove() });
  }
}

export const createPoints = () => new NumberText('+', 0, 0, lettering(46, GOLD));
