import type { Container, Sprite } from 'pixi.js';
import { back } from '../../../platform/ease.ts';
import { screenOpened } from '../../../platform/pointers.ts';
import { Confetti } from './confetti.ts';
import { FullScreen } from './full-screen.ts';

/** The result for the players at this device, in the host's words: "dead" means lost. */
export type Outcome = 'won' | 'dead' | 'draw';

const REPORT_AFTER = 2;
const SPRING = 0.35;
/** The hops of the winner's piece. */
export const HOP = { height: 16, milliseconds: 620 };

/**
 * The result of a game. The player can leave this screen once the host has received the result and closed its advert.
 */
export abstract class ResultScreen extends FullScreen {
  constructor() {
    super();
    void this.main.sdk.trackScreen('SCREEN_LEVELRESULT');
    this.main.paused = true;
    this.main.tweens.after(REPORT_AFTER, () => void this.report());
  }

  protected abstract get outcome(): Outcome;
  /** Shows the button with which the player leaves the screen. */
  protected abstract openWayOn(): void;

  mainMenuClick(): void {
    this.main.openHome();
    this.slideOut();
  }

  /**
   * Makes a picture grow to its size. It is put into a group that grows, because a press changes the picture's own
   * scale.
   */
  protected springUp(picture: Sprite, delay = 0): void {
    const group = this.getSprite(picture.parent!);
    group.position.copyFrom(picture.position);
    group.scale.set(0);
    group.addChild(picture).position.set(0);
    this.main.tweens.to(group.scale, { x: 1, y: 1 }, SPRING, { delay, ease: back.out });
  }

  /** Makes the winner's piece hop. If a human has won, confetti falls behind `front`. */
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

  /** Reports the result to the host. The player can then leave the screen, whatever the host answers. */
  private async report(): Promise<void> {
    const { sdk, desk } = this.main;
    const { levelName } = desk!;
    const { outcome } = this;
    if (outcome === 'won') await sdk.trackEvent('EVENT_LEVELSUCCESS', { levelName });
    else await sdk.trackEvent('EVENT_LEVELFAIL', { levelName, reason: outcome });
    // A script of the page may have opened another screen since.
    if (this.destroyed) return;
    screenOpened();
    this.openWayOn();
  }
}
