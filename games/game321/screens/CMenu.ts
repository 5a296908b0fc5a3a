import type { Sprite } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, main } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { warmUp } from '../../../kits/class-per-file-studio/motion/warm-up.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenArea } from '../../../kits/class-per-file-studio/sizing.ts';
import { beginMusic } from '../../../kits/class-per-file-studio/sound.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { later } from '../assets.ts';
import { settings } from '../globals.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';

const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings;
const GAP = 10;
const HERO = { x: 1090, edge: 122 };

/** The title screen. */
export class CMenu extends CornerScreen {
  private readonly hero: Sprite;
  private readonly _oButPlay: CGfxButton;
  private _oCreditsPanel: CCreditsPanel | null = null;

  constructor() {
    super('s_oMenu');
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'bg_around');
    this.hero = layer.addChild(createCentred(getSprite('hero')));
    this.hero.anchor.y = 1;
    this._oButPlay = new CGfxButton(CANVAS_WIDTH / 2, 0, getSprite('but_play'), layer);
    this._oButPlay.addEventListener(ON_MOUSE_UP, this._onButPlayRelease, this);
    this._oButPlay.pulseAnimation();
    const credits = new CGfxButton(0, 0, getSprite('but_credits'), layer);
    credits.addEventListener(ON_MOUSE_UP, this._onCreditsBut, this);
    this.addCorners({ left: [credits, 'fullscreen'], right: ['audio'] });
    fadeFromBlack(layer);
    warmUp(layer, later.play);
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    // Tablets show more below the canvas and less at its sides. The shooter stands on the visible lower edge.
    const { right, bottom } = seenArea();
    this.hero.position.set(Math.min(HERO.x, right - HERO.edge), Math.max(CANVAS_HEIGHT, bottom));
    this._oButPlay.setY(CANVAS_HEIGHT - getSprite('but_play').height / 2 - GAP - offsetY);
  }

  exitFromCredits(): void {
    this._oCreditsPanel = null;
  }

  private _onButPlayRelease(): void {
    // Another finger may have opened the credits while this one held the button.
    if (this._oCreditsPanel) return;
    this.unload();
    beginMusic(1);
    main().trigger('start_session');
    main().gotoGame();
  }

  private _onCreditsBut(): void {
    this._oCreditsPanel ??= new CCreditsPanel();
  }
}
