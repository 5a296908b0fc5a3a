import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenWithin, sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { FallingTexts } from '../../../kits/class-per-file-studio/texts/FallingTexts.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import { CHelpText } from './CHelpText.ts';
import { CLaunchBoard } from './CLaunchBoard.ts';
import { CPause } from './CPause.ts';
import { CScoreBoard } from './CScoreBoard.ts';
import { CWinPanel } from './CWinPanel.ts';

/** Distance of the score and the number of penalties from the lower corners of the visible area, in canvas pixels. */
const BOARDS = { x: 24, y: 46 };

/** Everything in front of the scene: buttons, score, number of penalties taken, and words like "SAVED!". */
export class CInterface extends CornerScreen {
  private readonly scoreBoard: CScoreBoard;
  private readonly launchBoard: CLaunchBoard;
  private readonly words: FallingTexts;
  private helpText: CHelpText | undefined;
  private pause: CPause | undefined;

  constructor() {
    super('s_oInterface');
    const { layer } = this;
    this.scoreBoard = new CScoreBoard(layer);
    this.launchBoard = new CLaunchBoard(layer);
    this.words = new FallingTexts({
      font: settings.SECONDARY_FONT,
      outline: { colour: settings.TEXT_COLOR_STROKE, width: 14 },
      flashes: settings.TEXT_EXCELLENT_COLOR,
    });
    for (const [i, praise] of texts.TEXT_CONGRATULATION.entries()) this.words.prepare(praise, settings.TEXT_SIZE[i]!);
    this.words.prepare(texts.TEXT_SAVED, 80);
    for (const size of [80, 90]) this.words.prepare(texts.TEXT_BALL_OUT, size);
    this.helpText = new CHelpText(texts.TEXT_HELP, layer);
    this.helpText.fadeAnim(1);

    const exit = new CGfxButton(0, 0, getSprite('but_exit'), layer);
    exit.addEventListener(ON_MOUSE_UP, this._onExit, this);
    const pause = new CGfxButton(0, 0, getSprite('but_pause'), layer);
    pause.addEventListener(ON_MOUSE_UP, this.onButPauseRelease, this);
    this.addCorners({ left: ['fullscreen'], right: [exit, pause, 'audio'] });
  }

  refreshTextScoreBoard(score: number, multiplier: string, points: number, withEffect: boolean): void {
    this.scoreBoard.refreshScore(score);
    if (withEffect) this.scoreBoard.effectAddScore(points, multiplier);
  }

  refreshLaunchBoard(taken: number, total: number): void {
    this.launchBoard.refresh(taken, total);
  }

  createAnimText(text: string, size: number, strobe = false): void {
    this.words.show(text, size, strobe);
  }

  unloadHelpText(): void {
    const help = this.helpText;
    this.helpText = undefined;
    help?.fadeAnim(0, () => help.destroy());
  }

  createWinPanel(score: number, isBest = false): void {
    new CWinPanel(score, isBest);
  }

  onButPauseRelease(): void {
    this.pause ??= new CPause();
  }

  unloadPause(): void {
    this.pause?.unload();
    this.pause = undefined;
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { left, right, bottom } = seenWithin(offsetX, offsetY);
    const size = this.cornerSize();
    for (const board of [this.scoreBoard, this.launchBoard]) board.scale.set(size);
    this.scoreBoard.position.set(left + BOARDS.x, bottom - size * BOARDS.y);
    this.launchBoard.position.set(right - BOARDS.x, bottom - size * BOARDS.y);
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('but_exit').height);
  }

  private _onExit(): void {
    new CAreYouSurePanel().show();
    globals.s_oGame?.setStartGame?.(false);
  }
}
