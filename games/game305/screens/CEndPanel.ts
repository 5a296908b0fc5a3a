import { Texture } from 'pixi.js';
import { getSprite, globals, main, ticker } from '../../../kits/class-per-file-studio/globals.ts';
import { Sparks } from '../../../kits/class-per-file-studio/motion/Sparks.ts';
import { createCentred, cutFrames } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { addHeroBehind } from '../../../kits/class-per-file-studio/panels/hero-behind.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { GameText, type TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { NumberText } from '../../../kits/class-per-file-studio/texts/NumberText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { quad } from '../../../platform/ease.ts';
import { settings, visit } from '../globals.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { CInterface } from './CInterface.ts';
import { resultLettering, resultNumber } from './lettering.ts';

const RISE = 1;
const COUNT = 0.9;
const BUTTONS_Y = 160;
/** Positions from the panel's middle: its upper edge, with a player behind it, and the ball that lies on this edge. */
const EDGE = -304;
const BALL_X = 190;

/** The result of a game, with buttons for the menu and a new game. */
export class CEndPanel {
  private readonly panel = new SlidingPanel({ panel: 'msg_box_big', seconds: RISE });
  private readonly _oInterface: CInterface;
  private readonly buttons: CGfxButton[];
  /** Requests an advert when the panel has risen, even if the player has already restarted the game. */
  private readonly advert = ticker().feedback.after(RISE, () => main().trigger('show_interlevel_ad'));

  constructor(_iScore: number, isNewBest = false) {
    visit.s_oEndPanel = this;
    const { content, layer } = this.panel;
    const { tweens } = layer;
    const isGlad = 2 * _iScore > visit.s_iBestScore;
    addHeroBehind(this.panel, {
      image: isGlad ? 'hero_glad' : 'hero_sad',
      edge: EDGE,
      ...(isNewBest && { breath: 0.4 }),
    });
    const { BALL_SIZE } = settings;
    const [ball = Texture.EMPTY] = cutFrames([getSprite('ball')], BALL_SIZE, BALL_SIZE);
    content.addChild(createCentred(ball, BALL_X, EDGE - BALL_SIZE / 2));
    const sparks = new Sparks(content, tweens, { hasLight: false });
    const write = (text: string, y: number, style: TextOptions) =>
      content.addChild(new GameText(text, 0, y, { wrap: 550, ...style }));
    const [heading = '', question = ''] = texts.TEXT_GAMEOVER.split('\n');
    write(heading, -200, { ...resultLettering(56), colour: settings.PRIMARY_FONT_COLOUR });
    write(texts.TEXT_SCORE, -146, resultLettering(34));
    const score = content.addChild(new NumberText('', 0, -8, resultNumber(144)));
    // The score counts up while the panel comes to rest.
    tweens.value(0, _iScore, COUNT, (value) => score.setNumber(Math.round(value)), { delay: RISE / 2, ease: quad.out });
    const best = write(`${texts.TEXT_BEST_SCORE}: ${visit.s_iBestScore}`, 54, resultLettering(36));
    write(question, 158, { ...resultLettering(34), wrap: 220 });

    const _oButExit = new CGfxButton(-190, BUTTONS_Y, getSprite('but_home'), content);
    const _oButRestart = new CGfxButton(190, BUTTONS_Y, getSprite('but_restart'), content);
    _oButExit.addEventListener(ON_MOUSE_UP, this._onExit, this);
    _oButRestart.addEventListener(ON_MOUSE_UP, this._onRestart, this);
    _oButRestart.pulseAnimation();
    this.buttons = [_oButExit, _oButRestart];

    if (isNewBest) {
      tweens.after(RISE / 2, () => sparks.fly({ x: 0, y: -80 }, true));
      tweens.value(1, 1.1, 0.5, (scale) => best.scale.set(scale), {
        ease: quad.inOut,
        repeat: Infinity,
        reflect: true,
      });
    }

    this._oInterface = new CInterface(layer);
    layer.addChild(content);
  }

  unload(): void {
    for (const button of this.buttons) button.disable();
    this._oInterface.unload();
    this.panel.leave(() => this.forget());
  }

  /** Removes the panel at once and cancels its advert. */
  remove(): void {
    this.advert.stop();
    this._oInterface.unload();
    this.panel.layer.remove();
    this.forget();
  }

  private forget(): void {
    if (visit.s_oEndPanel === this) visit.s_oEndPanel = null;
  }

  private _onExit(): void {
    this.unload();
    globals.s_oGame?.onExit?.();
  }

  private _onRestart(): void {
    this.unload();
    (globals.s_oGame as CGame).restart();
  }
}
