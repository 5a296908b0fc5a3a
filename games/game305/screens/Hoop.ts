import { Container, Sprite } from 'pixi.js';
import { getSprite } from '../../../kits/class-per-file-studio/globals.ts';
import { CShake } from '../../../kits/class-per-file-studio/motion/CShake.ts';
import {
  type AnimatedSprite,
  createSprite,
  cutFrames,
  range,
} from '../../../kits/class-per-file-studio/motion/sprites.ts';
import type { Settings } from '../rules/settings.ts';
import type { CBoard } from './CBoard.ts';

const FRAME = { width: 256, height: 284 };
const SCALE = 0.7;

/**
 * Rim and net. They hang on the board: behind the rising ball, and in front of the falling ball. Each of these two
 * places has its own sprite, and one of them is invisible. Moving a single sprite would make the renderer rebuild the
 * whole scene.
 */
export class Hoop {
  private readonly holder = new Container();
  /** The sprite in front of the ball. The game screen adds it above the ball. */
  readonly front = new Sprite();
  /** The sprite behind the ball. It shakes within the holder. */
  private readonly sprite: AnimatedSprite;
  private readonly _oShake: CShake;

  constructor(
    parent: Container,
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
    this.sprite.scale.set(SCALE);
    this.front.scale.set(SCALE);
    this.front.pivot.copyFrom(this.sprite.pivot);
    this.resetNetZIndex();
    this.holder.addChild(this.sprite);
    parent.addChild(this.holder);
    this.draw();
    this._oShake = new CShake(this.sprite, 3);
  }

  /** Moves rim and net to the place where the board is drawn. */
  draw(): void {
    const { board, holder, sprite, front } = this;
    const { x, y } = board.getBoardContainer();
    holder.position.set(x, y + this.settings.BOARD_HOOP_Y_OFFSET);
    front.position.set(holder.x + sprite.x, holder.y + sprite.y);
    front.texture = sprite.texture;
  }

  /** Ends the last shake. Called each tick. */
  updateBoardHoopPosition(): void {
    this.sprite.position.set(0, 0);
  }

  moveHoop(): void {
    if (this.sprite.currentAnimation === 'idle') this.sprite.gotoAndPlay('move');
  }

  tremble(): void {
    this._oShake._tremble();
  }

  setNetInFront(): void {
    this.holder.alpha = 0;
    this.front.alpha = 1;
  }

  resetNetZIndex(): void {
    this.holder.alpha = 1;
    this.front.alpha = 0;
  }
}
