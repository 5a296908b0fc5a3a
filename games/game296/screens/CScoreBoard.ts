import { Container } from 'pixi.js';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import type { Tween } from '../../../platform/tweens.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import { GOLD, lettering } from './lettering.ts';

const VALUE_X = 158;
/** The points and the multiplier of a goal appear here, side by side, and rise. */
const EFFECT = { x: 50, y: -56, rise: 50 };
const POINTS_END = 84;
const MULTIPLIER_BEGINS = 94;

/** The score, which counts up to each new value, and above it the points of the last goal. */
export class CScoreBoard extends Container {
  private readonly value: NumberText;
  private readonly effect = new Container();
  private readonly points: NumberText;
  private readonly multiplier: NumberText;
  private readonly tweens;
  private rolling: Tween | undefined;
  private shown = 0;

  constructor(layer: Layer) {
    super();
    this.tweens = layer.tweens;
    this.value = new NumberText('', VALUE_X, 0, { ...lettering(50, GOLD), align: 'left', baseline: 'middle' });
    const small = { ...lettering(36), baseline: 'middle' } as const;
    this.points = new NumberText('+', POINTS_END, 0, { ...small, align: 'right' });
    this.multiplier = new NumberText(`${texts.TEXT_MULTIPLIER} `, MULTIPLIER_BEGINS, 0, { ...small, align: 'left' });
    this.effect.addChild(this.points, this.multiplier);
    this.effect.alpha = 0;
    const label = new GameText(texts.TEXT_SCORE, 0, 0, { ...lettering(50), align: 'left', baseline: 'middle' });
    this.addChild(label, this.value, this.effect);
    layer.addChild(this);
  }

  refreshScore(score: number): void {
    this.rolling?.stop();
    const show = (value: number) => {
      this.shown = value;
      this.value.setNumber(Math.round(value));
    };
    this.rolling = this.tweens.value(this.shown, Math.floor(score), settings.MS_ROLLING_SCORE / 1000, show, {
      ease: quad.out,
    });
  }

  effectAddScore(points: number, multiplier: string): void {
    const { effect, tweens } = this;
    tweens.stop(effect);
    this.points.setNumber(points);
    this.multiplier.setNumber(multiplier);
    effect.alpha = 1;
    effect.position.set(EFFECT.x, EFFECT.y);
    tweens.to(effect, { y: EFFECT.y - EFFECT.rise, alpha: 0 }, settings.MS_EFFECT_ADD / 1000, { ease: cubic.in });
  }
}
