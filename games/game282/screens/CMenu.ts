import type { Sprite } from 'pixi.js';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, main, stage } from '../../../kits/class-per-file-studio/globals.ts';
import { fadeFromBlack } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_DOWN, ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { setVolume } from '../../../kits/class-per-file-studio/sound.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { bounce, quad } from '../../../platform/ease.ts';
import { settings, tournament, visit } from '../globals.ts';
import { chooseFriendly } from '../rules/settings.ts';
import { texts } from '../texts.ts';
import { CCreditsPanel } from './CCreditsPanel.ts';
import { CMsgBox } from './CMsgBox.ts';
import { addBar } from './decorate.ts';

const { CANVAS_WIDTH } = settings;
const LOGO = { x: CANVAS_WIDTH / 2, y: 440 };
const MODES_Y = 880;

/** The title screen. */
export class CMenu extends CornerScreen {
  private readonly logo: Sprite;
  private readonly modes: readonly CGfxButton[];

  constructor() {
    super('s_oMenu');
    visit.s_b2Players = false;
    setVolume('soundtrack', 1);
    const { layer } = this;
    addBar(layer);
    const button = (x: number, image: string, event: number, act: () => void) => {
      const made = new CGfxButton(x, 0, getSprite(image), layer);
      made.addEventListener(event, act, this);
      return made;
    };
    this.modes = [
      button(735, 'friendly_mode', ON_MOUSE_DOWN, this._onButFriendlyRelease),
      button(1185, 'tournament_mode', ON_MOUSE_DOWN, this._onButTournamentRelease),
    ];
    const info = button(0, 'but_info', ON_MOUSE_UP, this._onCreditsBut);
    const erase = button(0, 'but_delete_save', ON_MOUSE_UP, () => tournament().deleteSaveData());
    this.logo = layer.addChild(createCentred(getSprite('logo_menu'), -700, LOGO.y));
    this.addCorners({ left: [info, 'fullscreen'], right: ['audio', erase] });
    fadeFromBlack(layer);
    layer.tweens.to(this.logo, { x: LOGO.x }, 1, { delay: 0.5, ease: bounce.out, done: () => this.pulseTitle() });
    if (!globals.s_bStorageAvailable) new CMsgBox(texts.TEXT_ERR_LS, stage());
  }

  pulseTitle(): void {
    const { tweens } = this.layer;
    tweens.to(this.logo.scale, { x: 0.9, y: 0.9 }, 0.85, {
      ease: quad.out,
      done: () => {
        tweens.to(this.logo.scale, { x: 1, y: 1 }, 0.65, { ease: quad.in, done: () => this.pulseTitle() });
      },
    });
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    for (const button of this.modes) button.setY(MODES_Y - offsetY);
  }

  _onButFriendlyRelease(): void {
    this.unload();
    main().trigger('start_session');
    visit.s_bFriendly = true;
    chooseFriendly(settings);
    main().gotoSelectPlayers();
  }

  _onButTournamentRelease(): void {
    this.unload();
    main().trigger('start_session');
    visit.s_bFriendly = false;
    main().gotoLevelMenu();
  }

  private _onCreditsBut(): void {
    new CCreditsPanel();
  }
}
