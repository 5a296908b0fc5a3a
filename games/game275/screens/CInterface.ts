import { Container } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenWithin } from '../../../kits/class-per-file-studio/sizing.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { quad } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import { lettering } from './lettering.ts';

const BALL = { x: 30, y: 90, scale: 0.42 };

/** Everything in front of the game: buttons, score, and the number of balls left. */
export class CInterface extends CornerScreen {
  /** Always in the upper left corner of the visible area. */
  private readonly board: Container;
  private readonly score: NumberText;
  private readonly balls: NumberText;

  constructor() {
    super('s_oInterface');
    const { layer } = this;
    this.board = layer.addChild(new Container());
    this.board.addChild(createCentred(getSprite('score_panel'), 127, 35));
    const red = { size: 30, font: settings.FONT, colour: '#d8262f' };
    this.board.addChild(new GameText(texts.SCORE_TEXT, 66, 45, red));
    this.score = this.board.addChild(new NumberText('', 232, 45, { ...red, align: 'right' }));
    this.board.addChild(createCentred(getSprite('ball'), BALL.x, BALL.y)).scale.set(BALL.scale);
    this.balls = this.board.addChild(new NumberText('x ', 58, 101, { ...lettering(34), align: 'left' }));
    this.balls.setNumber(settings.BALL_TO_THROW);

    const exit = new CGfxButton(0, 0, getSprite('but_exit'), layer);
    exit.addEventListener(ON_MOUSE_UP, () => globals.s_oGame?.onExit?.());
    this.addCorners({ right: [exit, 'audio', 'fullscreen'] });
  }

  viewScore(total: number): void {
    this.score.setNumber(total);
    this.score.scale.set(1.25);
    this.layer.tweens.to(this.score.scale, { x: 1, y: 1 }, 0.4, { ease: quad.out });
  }

  viewBallLeft(thrown: number): void {
    this.balls.setNumber(settings.BALL_TO_THROW - thrown);
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { left, top } = seenWithin(offsetX, offsetY);
    this.board.position.set(left, top);
  }
}
