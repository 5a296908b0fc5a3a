import type { Desk } from '../../../kits/first-studio/levels/desk.ts';
import { back, quad } from '../../../platform/ease.ts';
import { SIGN } from '../rules/scoring.ts';

const SOUNDS: Record<number, string> = { 0: 'miss', [SIGN.spare]: 'spare', [SIGN.strike]: 'strike' };
const GROW = 0.3;
const STAY = 0.5;
const SMALL = 0.1;

/** Shows the result of a ball: the number of fallen pins, a spare or a strike. */
export class Sign {
  private readonly clip;

  constructor(private readonly desk: Desk) {
    this.clip = desk.getElementByName('shootResultInform')!;
    this.clip.visible = false;
  }

  show(frame: number, done: () => void): void {
    const { clip } = this;
    const { tweens, main } = this.desk;
    const sound = SOUNDS[frame];
    if (sound) main.playSpriteSound(sound);
    clip.gotoAndStop(frame);
    clip.visible = true;
    clip.alpha = SMALL;
    clip.scale.set(SMALL);
    tweens.to(clip, { scaleX: 1, scaleY: 1, alpha: 1 }, GROW, { ease: back.out });
    const hide = () => {
      clip.visible = false;
      done();
    };
    tweens.to(clip, { scaleX: SMALL, scaleY: SMALL, alpha: SMALL }, GROW, {
      delay: GROW + STAY,
      ease: quad.inOut,
      done: hide,
    });
  }

  centre(): void {
    const { left, right, top, bottom } = this.desk.seen;
    this.clip.position.set((left + right) / 2, (top + bottom) / 2);
  }
}
