import { InformWindow } from '../../../kits/first-studio/board-games/inform-window.ts';
import { quad } from '../../../platform/ease.ts';
import { takeDouble } from '../rules/backgammon/scoring.ts';
import type { Desk } from './desk.ts';

const CUBE_SLIDE = 0.5;

/** Offers of the doubling cube and the answers to them. The player to move offers. */
export class Doubling {
  constructor(private readonly desk: Desk) {}

  /** Asks the human opponent whether they accept. */
  askPlayerx2(): void {
    const { desk } = this;
    const images = [desk.getChipImNameByPlayer(desk.game.turn === 1 ? 1 : 2), 'dig_12', 'x2', 'q_1'];
    desk.main.addChild(new InformWindow('', true, (answer) => this.onDoubleResponce(answer), images));
  }

  onDoubleResponce(answer: boolean): void {
    if (answer) this.showDoubleAcceptWindow();
    else this.showDoubleRejectWindow();
  }

  showDoubleAcceptWindow(): void {
    const { desk } = this;
    const { game, view } = desk;
    const accepting = game.turn === 1 ? 2 : 1;
    takeDouble(game);
    view.x2Die.stake = game.doublingValue;
    desk.tweens.to(view.x2Die, { ...view.x2Die.placeOf(accepting) }, CUBE_SLIDE, { ease: quad.out });
    if (desk.playersType[accepting - 1] !== 'computer') return;
    const images = [desk.getChipImNameByPlayer(accepting), 'dig_12', 'x2', 'ok'];
    desk.main.addChild(new InformWindow('', false, null, images, 0.5));
  }

  /** The player who has offered wins the game, at the stake before the offer. */
  showDoubleRejectWindow(): void {
    this.desk.finishGame(this.desk.game.turn === 1 ? 1 : 2, true);
  }
}
