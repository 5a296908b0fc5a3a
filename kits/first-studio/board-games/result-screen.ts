import type { Container, Sprite } from 'pixi.js';
import { back } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { Confetti } from './confetti.ts';
import { FullScreen } from './full-screen.ts';

/** How a game ended for those in front of the screen. */
export type Outcome = 'won' | 'dead' | 'draw';

const REPORT_AFTER = 2;
const SPRING = 0.35;
/** The winner's piece hops. */
export const HOP = { height: 16, milliseconds: 620 };

/** What a game has brought. The way on opens when the host has heard of it, and has shown an advert if it wants to. */
export abstract class ResultScreen extends FullScreen {
  constructor() {
    super();
    void this.main.sdk.trackScreen('SCREEN_LEVELRESULT');
    this.main.paused = true;
    this.main.tweens.after(REPORT_AFTER, () => void this.report());
  }

  protected abstract get outcome(): Outcome;
  /** Shows the button that leads on. */
  protected abstract openWayOn(): void;

  mainMenuClick(): void {
    this.main.openHome();
    this.slideOut();
  }

  /** It grows in a group of its own: a press changes the size of the picture itself. */
  protected springUp(picture: Sprite, delay = 0): void {
    const group = this.getSprite(picture.parent!);
    group.position.copyFrom(picture.position);
    group.scale.set(0);
    group.addChild(picture).position.set(0);
    this.main.tweens.to(group.scale, { x: 1, y: 1 }, SPRING, { delay, ease: back.out });
  }

  /** The winner's piece hops; confetti falls behind `front` when a human has won. */
  protected celebrate(piece: Sprite, front: Container, hasHumanWon: boolean): void {
    const confetti = hasHumanWon ? new Confetti(this.main.random, this.sWidth, this.sHeight) : null;
    if (confetti) this.addChildAt(confetti, this.getChildIndex(front));
    const rest = piece.y;
    let time = 0;
    this.setUpdateFuntion((milliseconds) => {
      time += milliseconds;
      piece.y = rest - HOP.height * Math.abs(Math.sin((Math.PI * time) / HOP.milliseconds));
      confetti?.update(milliseconds / 1000);
    });
  }

  /** Whatever the host answers, the way on opens. */
  private async report(): Promise<void> {
    const { sdk, desk } = this.main;
    const { levelName } = desk!;
    const { outcome } = this;
    if (outcome === 'won') await sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
    else await sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: outcome });
    // The page may have put another screen up meanwhile.
    if (this.destroyed) return;
    screenOpened();
    this.openWayOn();
  }
}
