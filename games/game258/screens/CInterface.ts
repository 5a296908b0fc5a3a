import { Container, Rectangle, type Sprite } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, stage } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_DOWN, ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenWithin } from '../../../kits/class-per-file-studio/sizing.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { createAudioToggle, createFullscreenToggle } from '../../../kits/class-per-file-studio/widgets/switches.ts';
import type { Widget } from '../../../kits/class-per-file-studio/widgets/Widget.ts';
import { back, cubic } from '../../../platform/ease.ts';
import { settings, visit } from '../globals.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import type { CGame } from './CGame.ts';
import { CPanelTutorial } from './CPanelTutorial.ts';
import { CPause } from './CPause.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
const GAP = 10;
const FOLD = 0.3;
/** Number of goal markers in one column. The columns begin at the halfway line. */
const COLUMN = 10;

const match = () => globals.s_oGame as CGame;

/**
 * Everything over the pitch: the markers of the goals, the kick-off button, and the settings, which fold out of their
 * button.
 */
export class CInterface extends CornerScreen {
  private readonly _oShapeP1: Container;
  private readonly _oShapeP2: Container;
  private readonly _oButStartGame: CGfxButton;
  private readonly _aPointsP1: Sprite[];
  private readonly _aPointsP2: Sprite[];
  private readonly _oPauseContainer: Container;
  private readonly _oButSettings: CGfxButton;
  /** The buttons that fold out below the settings button, from top to bottom. */
  private readonly folded: Widget[];
  private readonly fullscreen: ReturnType<typeof createFullscreenToggle>;
  private _oPause: CPause | undefined;
  private _bOnSettings = false;

  constructor(private readonly parent: Container = stage()) {
    super('s_oInterface', parent);
    const { layer } = this;
    this._oShapeP1 = layer.addChild(createHalf(CANVAS_HEIGHT / 2));
    this._oShapeP2 = layer.addChild(createHalf(-CANVAS_HEIGHT / 2));
    this._oButStartGame = new CGfxButton(CANVAS_WIDTH / 2, CANVAS_HEIGHT / 2, getSprite('but_kickoff'), layer);
    this._oButStartGame.addEventListener(ON_MOUSE_DOWN, () => match().onMouseDown());
    this._oButStartGame.pulseAnimation();
    this._aPointsP1 = this.createPoints(1);
    this._aPointsP2 = this.createPoints(-1);
    this._oPauseContainer = layer.addChild(new Container());

    const button = (image: string, release: () => void) => {
      const made = new CGfxButton(0, 0, getSprite(image), layer);
      made.addEventListener(ON_MOUSE_UP, release, this);
      return made;
    };
    const exit = button('but_exit', this._onExit);
    const help = button('but_help', () => new CPanelTutorial());
    const audio = createAudioToggle(layer);
    this.fullscreen = createFullscreenToggle(layer);
    this.folded = [exit, help, audio, this.fullscreen].filter((one) => one !== undefined);
    for (const one of this.folded) one.setVisible(false);
    this._oButSettings = button('but_settings', this.onSettings);
    this.refreshButtonPos(globals.s_iOffsetX, globals.s_iOffsetY);
  }

  setOnTop(): void {
    this.parent.addChild(this.layer);
  }

  setVisibleButKickOff(visible: boolean): void {
    this._oButStartGame.setVisible(visible);
  }

  /** Does nothing, because this game shows no score besides the goals. */
  refreshScore(_value: number): void {}

  /** Fills the marker of a goal, counted from 1. */
  goalP1(points: number): void {
    this.fillPoint('point_2', this._aPointsP1[points - 1]);
  }

  goalP2(points: number): void {
    this.fillPoint('point_2_red', this._aPointsP2[points - 1]);
  }

  initMobileButtons(): void {
    const game = match();
    listen(this._oShapeP1, {
      press: (touch) => game.onTouchDownMobileP1(touch),
      release: (touch) => game.onTouchUpMobileP1(touch),
    });
    if (!visit.s_b2Players) return;
    listen(this._oShapeP2, {
      press: (touch) => game.onTouchDownMobileP2(touch),
      release: (touch) => game.onTouchUpMobileP2(touch),
    });
  }

  onSettings(): void {
    this.setOnTop();
    if (this._bOnSettings) this.foldUp();
    else this.foldOut();
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    const { width, height } = this._oButSettings.getButtonImage().texture;
    const { right, top } = seenWithin(offsetX, offsetY);
    this._oButSettings.setPosition(right - width / 2 - GAP, top + height / 2 + GAP);
    this.folded.forEach((button, i) => {
      this.layer.tweens.stop(button.getButtonImage());
      button.setPosition(this._oButSettings.getX(), this.slot(this._bOnSettings ? i + 1 : 0));
    });
  }

  override resetFullscreenBut(): void {
    this.fullscreen?.setActive(globals.s_bFullscreen);
  }

  /** The y of a button in the settings column. Index 0 is the settings button. */
  private slot(index: number): number {
    return this._oButSettings.getY() + index * (this._oButSettings.getButtonImage().texture.height + GAP);
  }

  private foldOut(): void {
    match().setStartGame(false);
    this._oPause = new CPause(this._oPauseContainer);
    this._bOnSettings = true;
    this.folded.forEach((button, i) => {
      button.setPosition(this._oButSettings.getX(), this._oButSettings.getY());
      button.setVisible(true);
      button.setClickable(true);
      this.move(button, this.slot(i + 1), cubic.out);
    });
  }

  private foldUp(): void {
    match().setStartGame(true);
    this._oPause?.onExit();
    this._bOnSettings = false;
    for (const button of this.folded) {
      // Disable the button, because the match already continues and wouldn't wait for the button's panel.
      button.setClickable(false);
      this.move(button, this.slot(0), cubic.in, () => button.setVisible(this._bOnSettings));
    }
  }

  private move(button: Widget, y: number, ease: typeof cubic.in, done?: () => void): void {
    const image = button.getButtonImage();
    this.layer.tweens.stop(image);
    this.layer.tweens.to(image, { y }, FOLD, { ease, done });
  }

  private createPoints(side: 1 | -1): Sprite[] {
    const image = getSprite('point_1');
    return Array.from({ length: settings.POINTS_TO_WIN }, (_, i) => {
      const x = CANVAS_WIDTH / 2 + (i < COLUMN ? 360 : 322);
      const y = CANVAS_HEIGHT / 2 + side * (30 + 45 * (i % COLUMN));
      return this.layer.addChild(createCentred(image, x, y));
    });
  }

  private fillPoint(image: string, empty: Sprite | undefined): void {
    if (!empty) return;
    const { tweens } = this.layer;
    const point = this.layer.addChild(createCentred(getSprite(image), empty.x, empty.y));
    point.alpha = 0;
    point.scale.set(2.5);
    tweens.to(point, { alpha: 1 }, 1);
    tweens.to(point.scale, { x: 1, y: 1 }, 1, { ease: back.out });
  }

  private _onExit(): void {
    new CAreYouSurePanel(() => match().onExit());
  }
}

/** The half of the screen for the thumbs of one player. On tall phones it extends beyond the canvas. */
function createHalf(y: number): Container {
  const half = new Container();
  const top = y < 0 ? y : CANVAS_HEIGHT / 2;
  half.hitArea = new Rectangle(-CANVAS_WIDTH, top, 3 * CANVAS_WIDTH, CANVAS_HEIGHT);
  return half;
}
