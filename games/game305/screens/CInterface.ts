import { Container, type Sprite } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import type { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createBitmap } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenWithin } from '../../../kits/class-per-file-studio/sizing.ts';
import { isSoundEnabled } from '../../../kits/class-per-file-studio/sound.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { cubic, quad } from '../../../platform/ease.ts';
import { settings, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import { CAreYouSurePanel } from './CAreYouSurePanel.ts';
import type { CGame } from './CGame.ts';
import { lettering } from './lettering.ts';

const { CANVAS_WIDTH } = settings;
const LIFE_STEP = settings.PLAYER_LIFE_SIZE * 1.1;
/** How far the icon of a lost life falls. */
const LIFE_DROP = 40;
/** Width of the row of lives between the two scores. If the page gives many lives, the icons are smaller. */
const LIVES_ROOM = 190;
const SCORE_SIZE = 42;
const MARGIN = 36;

/** The buttons at the top of the game screen, and score, lives and best score at the bottom. */
export class CInterface extends CornerScreen {
  private readonly _oPlayerLivesContainer: Container;
  private _oScoreText: NumberText | undefined;
  private _oBestScoreText: NumberText | undefined;
  private _aPlayerLives: Sprite[] = [];

  constructor(parent: Layer) {
    super('s_oInterface', parent);
    const { layer } = this;
    this._oPlayerLivesContainer = layer.addChild(new Container());
    const _oButExit = new CGfxButton(0, 0, getSprite('but_exit'), layer);
    _oButExit.addEventListener(ON_MOUSE_UP, this._onExit, this);
    this.addCorners(
      isSoundEnabled()
        ? { margin: 20, left: ['fullscreen'], right: [_oButExit, 'audio'] }
        : { margin: 20, right: [_oButExit, 'fullscreen'] },
    );
  }

  initInterfacesText(): void {
    const style = lettering(SCORE_SIZE);
    this._oScoreText = new NumberText(`${texts.TEXT_SCORE} `, MARGIN, 0, { ...style, align: 'left' });
    this._oBestScoreText = new NumberText(`${texts.TEXT_BEST} `, CANVAS_WIDTH - MARGIN, 0, {
      ...style,
      align: 'right',
    });
    this.layer.addChild(this._oScoreText, this._oBestScoreText);
    this.refreshBestScoreText();
    this.refreshButtonPos(globals.s_iOffsetX, globals.s_iOffsetY);
  }

  /** Shows one icon for each life that is left, and centres the row. */
  updatePlayerLives(): void {
    const lives = (globals.s_oGame as CGame).getLives();
    this._aPlayerLives = Array.from({ length: lives }, (_, i) => {
      const icon = createBitmap(getSprite('player_life'));
      icon.x = LIFE_STEP * i;
      return this._oPlayerLivesContainer.addChild(icon);
    });
    const { width, height } = this._oPlayerLivesContainer.getLocalBounds();
    this._oPlayerLivesContainer.pivot.set(width / 2, height / 2);
    this._oPlayerLivesContainer.scale.set(Math.min(1, LIVES_ROOM / width));
  }

  /** Removes the last icon of the row. The match has already taken the life. */
  removeLife(): void {
    const lost = this._aPlayerLives[(globals.s_oGame as CGame).getLives()];
    if (!lost) return;
    const { tweens } = this.layer;
    tweens.to(lost, { alpha: 0, y: LIFE_DROP }, 0.5, {
      ease: cubic.out,
      done: () => {
        for (const icon of this._aPlayerLives) {
          // Stop the animation of the next icon, which may already be falling.
          tweens.stop(icon);
          icon.destroy();
        }
        const { pivot } = this._oPlayerLivesContainer;
        const before = pivot.x;
        this.updatePlayerLives();
        const { x } = pivot;
        // The other icons move to their new places instead of jumping.
        pivot.x = before;
        tweens.to(pivot, { x }, 0.25, { ease: quad.inOut });
      },
    });
  }

  refreshScoreText(score: number): void {
    const text = this._oScoreText;
    if (!text) return;
    text.setNumber(score);
    text.scale.set(1.15);
    this.layer.tweens.to(text.scale, { x: 1, y: 1 }, 0.4, { ease: quad.out });
  }

  refreshBestScoreText(): void {
    this._oBestScoreText?.setNumber(visit.s_iBestScore);
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { left, bottom } = seenWithin(offsetX, offsetY);
    const _iBottomLinePos = bottom - 50;
    if (this._oScoreText) this._oScoreText.y = _iBottomLinePos;
    if (this._oBestScoreText) this._oBestScoreText.y = _iBottomLinePos;
    // In a wide window the ball lies in the row of lives and would look like one of them, so the row moves to the left.
    const isWide = left < MARGIN - LIVES_ROOM - 2 * LIFE_STEP;
    const x = isWide ? MARGIN - LIFE_STEP / 2 - LIVES_ROOM / 2 : CANVAS_WIDTH / 2;
    this._oPlayerLivesContainer.position.set(x, _iBottomLinePos - 10);
  }

  private _onExit(): void {
    new CAreYouSurePanel();
    globals.s_oGame?.setStartGame?.(false);
  }
}
