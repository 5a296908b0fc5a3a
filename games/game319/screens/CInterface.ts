/*
 * Shows the state of a match and opens the panels that belong to it. The match pushes its numbers
 * in through the refresh methods, which rewrite three texts that start empty. These texts share a
 * container with their background picture, so refreshButtonPos can move and scale them as one
 * piece. Help and pause panels are kept in fields until they are unloaded, while the result panels
 * are created, shown and not kept.
 */
import { Container } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenWithin, sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { FallingTexts } from '../../../kits/class-per-file-studio/texts/FallingTexts.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { settings } from '../globals.ts';
import type { Hud, ScoreRecord } from '../rules/Match.ts';
import { texts } from '../texts.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import { CHelpPanel } from './CHelpPanel.ts';
import { CLosePanel } from './CLosePanel.ts';
import { CPause } from './CPause.ts';
import { CWinPanel } from './CWinPanel.ts';
import { lettering } from './lettering.ts';

const { CANVAS_WIDTH } = settings;
const FIRST_LINE = 43;
const GAP = 10;
/** Distance of buttons and counters from the edges of the window. */
const MARGIN = 13;
/** Edges of the three counters in their picture, in pixels. */
const PLATES = { left: 0, right: 741, top: 4 };
/**
 * Lowest y that the counters may reach in a narrow window.
 */
const ABOVE_BAR = 222;

/** Everything in front of the scene: the counters for match, shots and saves, the buttons, and the falling words. */
export class CInterface extends CornerScreen implements Hud {
  private readonly counts: Container;
  private readonly _oTextMatch: GameText;
  private readonly _oTextLaunch: GameText;
  private readonly _oTextSaved: GameText;
  private readonly falling: FallingTexts;
  private _oHelpPanel: CHelpPanel | null = null;
  private _oPause: CPause | null = null;

  constructor() {
    super('s_oInterface');
    const { layer } = this;
    this.counts = layer.addChild(new Container());
    this.counts.addChild(createBitmap(getSprite('gui_panel')));
    // The x values count inside the container, whose background picture starts at 0. For a canvas
    // 1280 wide they are 70, 350 and 640.
    const count = (x: number) =>
      this.counts.addChild(new GameText('', x, FIRST_LINE, { ...lettering(32), lineHeight: 34 }));
    this._oTextMatch = count(CANVAS_WIDTH / 2 - 570);
    this._oTextLaunch = count(CANVAS_WIDTH / 2 - 290);
    this._oTextSaved = count(CANVAS_WIDTH / 2);
    this.falling = new FallingTexts({
      font: settings.SECONDARY_FONT,
      outline: { colour: '#000', width: 10 },
      flashes: settings.TEXT_EXCELLENT_COLOR,
    });

    const button = (image: string, release: () => void) => {
      const made = new CGfxButton(0, 0, getSprite(image), layer);
      // The last argument is the object on which release runs, so methods can be passed without
      // binding them.
      made.addEventListener(ON_MOUSE_UP, release, this);
      return made;
    };
    const exit = button('but_exit', this._onExit);
    const pause = button('but_pause', this.onButPauseRelease);
    this.addCorners({ right: [exit, pause, 'audio', 'fullscreen'] });
  }

  refreshBallSaved(iGoalSaved: number, iTarget: number): void {
    // The line break puts the label above the numbers, as in "3 of 5" below its title.
    this._oTextSaved.setText(`${texts.TEXT_SCORE_BALL_SAVED}\n${iGoalSaved} ${texts.TEXT_OF} ${iTarget}`);
  }

  refreshLaunch(iLaunch: number, iMaxLaunch: number): void {
    this._oTextLaunch.setText(`${texts.TEXT_LAUNCH}\n${iLaunch} ${texts.TEXT_OF} ${iMaxLaunch}`);
  }

  refreshMatchNum(iLevel: number): void {
    this._oTextMatch.setText(`${texts.TEXT_MATCH}\n${iLevel}`);
  }

  /** Opens the help panel. The match stays paused, but the ticker runs, because the panel is animated. */
  createHelpPanel(): void {
    ticker().paused = false;
    this._oHelpPanel = new CHelpPanel(0, 0, getSprite('msg_box'));
  }

  onExitFromHelp(): void {
    // The panel fades and removes itself afterwards, so the reference can be dropped at once.
    this._oHelpPanel?.unload();
    this._oHelpPanel = null;
  }

  createAnimText(szText: string, iSize: number, bStrobo: boolean): void {
    this.falling.show(szText, iSize, bStrobo);
  }

  /** Makes a text that a script of the page has created flash like the falling words. */
  strobeText(oText: Container): void {
    this.falling.strobe(oText, this.layer.tweens);
  }

  createWinPanel(iBallSaved: number, iPerfect: number, iTarget: number, oScore: ScoreRecord, bEnd: boolean): void {
    new CWinPanel(getSprite('msg_box'), bEnd).show(iBallSaved, iPerfect, iTarget, oScore);
  }

  createLosePanel(iBallSaved: number, iTarget: number): void {
    new CLosePanel(getSprite('msg_box')).show(iBallSaved, iTarget);
  }

  onButPauseRelease(): void {
    // A second press while the pause panel is open creates no second panel. unloadPause clears the
    // field, and only then can it open again.
    this._oPause ??= new CPause();
  }

  unloadPause(): void {
    this._oPause?.unload();
    this._oPause = null;
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { left, right, top } = seenWithin(offsetX, offsetY);
    const { counts } = this;
    const isWide = right - left >= CANVAS_WIDTH;
    const size = this.cornerSize();
    const margin = size * MARGIN;
    // An earlier call for a narrow window may have left a smaller scale, so it is reset before the
    // wide case returns.
    counts.scale.set(1);
    // Subtracting the plate edges puts the visible plates, not the edge of the picture, at the
    // margin. With size 1 the picture's y is top + 13 - 4, so top + 9.
    counts.position.set(left + margin - PLATES.left, top + margin - PLATES.top);
    if (isWide) return;
    // A narrow window shows the counters between the buttons and the bar of the goal, as large as they fit there.
    const row = size * (getSprite('but_exit').height + 2 * GAP);
    const across = (right - left - 2 * margin) / (PLATES.right - PLATES.left);
    // The smaller limit wins, width or height. With size 1 and 700 visible units, the width allows
    // (700 - 26) / 741, about 0.91. The height limit makes the lower edge of the picture end
    // exactly at ABOVE_BAR.
    const scale = Math.min(across, (ABOVE_BAR - top - row) / getSprite('gui_panel').height);
    counts.scale.set(scale);
    // Centres the plates between the visible edges. If the width was the limit, this leaves
    // exactly the margin on both sides.
    counts.position.set((left + right - scale * (PLATES.left + PLATES.right)) / 2, top + row);
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('but_exit').height);
  }

  _onExit(): void {
    // The call is optional twice over: nothing happens if there is no game or if it lacks this
    // method.
    globals.s_oGame?.setStartGame?.(false);
    new CAreYouSurePanel().show();
  }
}
