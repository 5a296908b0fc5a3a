/*
 * Shows the title screen and decides from the stored level whether a game can be continued. The
 * constructor loads stored progress into the shared progress object, or fills in empty scores, and
 * creates one or two start buttons. refreshButtonPos then picks one of four layouts from the
 * number of buttons and the shape of the window. Starting anew over stored progress passes through
 * a confirm panel; every route to the matches ends in openLevels.
 */
import type { Sprite } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, main, stage } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { warmUp } from '../../../kits/class-per-file-studio/motion/warm-up.ts';
import { CConfirmPanel } from '../../../kits/class-per-file-studio/panels/CConfirmPanel.ts';
import { ON_BUT_NO_DOWN, ON_BUT_YES_DOWN, ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenArea, sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { beginMusic } from '../../../kits/class-per-file-studio/sound.ts';
import { clearAllItem, getItem } from '../../../kits/class-per-file-studio/storage.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { later } from '../assets.ts';
import { progress, settings } from '../globals.ts';
import { LEVEL_KEY, noScores, SCORES_KEY, storedLevel, storedScores } from '../rules/progress.ts';
import { texts } from '../texts.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { CMsgBox } from './CMsgBox.ts';
import { lettering } from './lettering.ts';

interface Layout {
  /** y of the centre of title and keeper, and their scales. */
  title: number;
  keeper: number;
  size: number;
  keeperSize: number;
  /**
   * x needs one entry for each start button, in the order of starts.
   */
  buttons: { x: readonly number[]; y: number; size: number };
}

const LYING: Layout = { title: 168, keeper: 364, size: 1, keeperSize: 1, buttons: { x: [640], y: 584, size: 1 } };
/** If progress is stored, there are two buttons: one starts a new game, the other continues. */
const STORED: Layout = { ...LYING, keeper: 340, keeperSize: 0.76, buttons: { x: [440, 840], y: 538, size: 1 } };
/** In an upright window, title and keeper fill the width, one below the other. */
const TALL = { title: -420, keeper: 170, size: 1.42, keeperSize: 1.9 };
const UPRIGHT: Layout = { ...TALL, buttons: { x: [640], y: 860, size: 1.9 } };
const UPRIGHT_STORED: Layout = { ...TALL, buttons: { x: [379, 901], y: 860, size: 1.56 } };
/** Smallest distance from the window's top to the title, and from the title to the keeper, for upright tablets. */
const BELOW = { corners: 235, title: 340 };

/** Pixels per canvas unit in the pictures of title and keeper. */
const FINE = 1.5;

/** The title screen. */
export class CMenu extends CornerScreen {
  private readonly title: Sprite;
  private readonly keeper: Sprite;
  /**
   * Holds either the play button alone, or the button for a new game followed by the one that
   * continues.
   */
  private readonly starts: readonly CGfxButton[];
  private _oConfirm: CConfirmPanel | null = null;

  constructor(private readonly iLevels: number) {
    super('s_oMenu');
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'menu_around');
    this.keeper = layer.addChild(createCentred(getSprite('flight')));
    // Added after the keeper, so the title is drawn in front where the two overlap.
    this.title = layer.addChild(createCentred(getSprite('title')));
    const button = (x: number, y: number, image: string, release: () => void) => {
      const made = new CGfxButton(x, y, getSprite(image), layer);
      made.addEventListener(ON_MOUSE_UP, release, this);
      return made;
    };
    // The level alone decides whether progress exists; the scores are read only if it is there.
    const stored = getItem(LEVEL_KEY);
    if (stored === null) {
      this.resetArrayScores();
      this.starts = [button(0, 0, 'but_play', this._onButPlayRelease)];
    } else {
      progress.s_iLastLevel = storedLevel(stored, iLevels);
      progress.s_aScores = storedScores(getItem(SCORES_KEY), iLevels);
      this.starts = [
        button(0, 0, 'but_play_anew', this._onButPlayRelease),
        button(0, 0, 'but_continue_big', this._onButContinueRelease),
      ];
    }
    // The last button is the one to suggest: continue if progress is stored, otherwise play.
    this.starts[this.starts.length - 1]!.pulseAnimation();
    this.addCorners({ left: [button(0, 0, 'but_info', this._onButInfoRelease)], right: ['audio', 'fullscreen'] });
    fadeFromBlack(layer);
    warmUp(layer, [...later.levels, ...later.play]);
    // The box goes on the stage and not on this layer, so it is not part of the menu's fade.
    if (!globals.s_bStorageAvailable) new CMsgBox(texts.TEXT_ERR_LS, stage());
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { left, top, right, bottom } = seenArea();
    const isStored = this.starts.length > 1;
    // A square window counts as lying.
    const isUpright = bottom - top > right - left;
    const layout = isUpright ? (isStored ? UPRIGHT_STORED : UPRIGHT) : isStored ? STORED : LYING;
    const { title, keeper, size, keeperSize, buttons } = layout;
    // In an upright window the title keeps its distance from the top. With top at -600 it moves
    // from -420 to -365, and the keeper stays at 170. With top at -300 the title is at -65 and
    // pushes the keeper down to 275.
    const titleY = isUpright ? Math.max(title, top + BELOW.corners) : title;
    this.title.position.set(settings.CANVAS_WIDTH / 2, titleY);
    // The picture has 1.5 pixels per canvas unit, so a layout size of 1 becomes a scale of about
    // 0.67.
    this.title.scale.set(size / FINE);
    this.keeper.position.set(settings.CANVAS_WIDTH / 2, isUpright ? Math.max(keeper, titleY + BELOW.title) : keeper);
    this.keeper.scale.set(keeperSize / FINE);
    for (const [i, start] of this.starts.entries()) {
      // Positions given at creation are only placeholders; the real ones are set here on each
      // call.
      start.setPosition(buttons.x[i]!, buttons.y);
      start.setSize(buttons.size);
    }
  }

  resetArrayScores(): void {
    progress.s_aScores = noScores(this.iLevels);
  }

  /** Starts a new game. If progress is stored, the player must confirm first, because it will be lost. */
  _onButPlayRelease(): void {
    // Storage is asked again at the press, so the answer does not depend on what the constructor
    // found.
    if (getItem(LEVEL_KEY) === null) {
      this.openLevels();
      return;
    }
    // Only one confirm panel can be open; _onButNo clears the field, so a later press can ask
    // again.
    if (this._oConfirm) return;
    this._oConfirm = new CConfirmPanel(texts.TEXT_RESET, { ...lettering(33), wrap: 560 });
    this._oConfirm.addEventListener(ON_BUT_NO_DOWN, this._onButNo, this);
    this._oConfirm.addEventListener(ON_BUT_YES_DOWN, this._onButYes, this);
  }

  _onButContinueRelease(): void {
    this.openLevels();
  }

  _onButNo(): void {
    this._oConfirm?.unload();
    this._oConfirm = null;
  }

  _onButYes(): void {
    clearAllItem();
    // Reuses the answer "no" just to close the panel.
    this._onButNo();
    // Level and scores in memory were filled from the storage when the menu opened, so they must
    // be reset too before the level menu opens.
    progress.s_iLastLevel = 1;
    this.resetArrayScores();
    this.openLevels();
  }

  _onButInfoRelease(): void {
    new CCreditsPanel();
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('but_info').height);
  }

  /**
   * Leaves the menu for good: its own screen is unloaded before the level menu is requested.
   */
  private openLevels(): void {
    this.unload();
    beginMusic(1);
    main().gotoLevelMenu();
  }
}
