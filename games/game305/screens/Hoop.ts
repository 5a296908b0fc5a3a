import { Container } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { type AnimatedSprite, createSprite, cutFrames, range } from '../../../kits/class-per-file-studio/sprites.ts';
import type { Settings } from '../rules/settings.ts';
import type { CBoard } from './CBoard.ts';
import { CShake } from './CShake.ts';

const FRAME = { width: 256, height: 284 };

/** Rim and net. They hang on the board, behind the ball as it rises and in front of it as it falls. */
export class Hoop {
  private readonly holder = new Container();
  /** Trembles within the holder. */
  private readonly sprite: AnimatedSprite;
  private readonly _oShake: CShake;

  constructor(
    private readonly parent: Container,
    private readonly board: CBoard,
    private readonly settings: Settings,
  ) {
    const sheet = {
      frames: cutFrames([getSprite('hoop')], FRAME.width, FRAME.height),
      regX: FRAME.width / 2,
      regY: FRAME.height / 2,
      framerate: 20,
      animations: { idle: { frames: [0] }, move: { frames: range(1, 15), next: 'idle' } },
    };
    this.sprite = createSprite(sheet, 'idle');
    this.sprite.scale.set(0.7);
    this.holder.addChild(this.sprite);
    parent.addChild(this.holder);
    this.draw();
    this._oShake = new CShake(this.sprite, 500, 7, 20);
  }

  /** Hangs at the board as it is drawn. */
  draw(): void {
    const { x, y } = this.board.getBoardContainer();
    this.holder.position.set(x, y + this.settings.BOARD_HOOP_Y_OFFSET);
  }

  /** Each tick ends the last tremble. */
  updateBoardHoopPosition(): void {
    this.sprite.position.set(0, 0);
  }

  moveHoop(): void {
    if (this.sprite.currentAnimation === 'idle') this.sprite.gotoAndPlay('move');
  }

  tremble(): void {
    this._oShake.updateObject(this.sprite);
    this._oShake._tremble();
  }

  setNetInFront(): void {
    this.parent.addChild(this.holder);
  }

  resetNetZIndex(): void {
    this.parent.addChildAt(this.holder, this.parent.getChildIndex(this.board.getBoardContainer()) + 1);
  }

  unload(): void {
    this._oShake.stopTremble();
  }
}
