/*
 * Builds a dimmed panel with a short demonstration: gloves and a ball sway from side to side in a
 * loop until the panel goes. A tap on the shade or the board, or a press of the button, leads to
 * the same handler, which only tells the game. The fade and the removal happen in unload, which
 * the interface calls when it leaves the help.
 */
import { Container, type Texture } from 'pixi.js';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { listen, unlisten } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { GameText } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { cubic } from '../../../platform/ease.ts';
import { screenOpened, type Touch } from '../../../platform/pointers.ts';
import { settings } from '../globals.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { CGloves } from './CGloves.ts';
import { firstBall } from './first-ball.ts';
import { lettering } from './lettering.ts';
import { addPanelFrame } from './upright.ts';

const { CANVAS_WIDTH_HALF: X, CANVAS_HEIGHT_HALF: Y } = settings;
const SWAY = 100;
/** Scale of the ball. It is as large as a ball at the gloves in a match. */
const IN_HAND = 0.48;

/** Explains how to play, before the first shot. A tap anywhere starts the match. */
export class CHelpPanel {
  private readonly layer = new Layer();
  /**
   * Holds the pointer picture, the ball and the gloves, so that one tween on its x moves all three
   * together.
   */
  private readonly hands: Layer;
  /** Objects that close the panel when they are tapped. */
  private readonly parts: readonly Container[];
  /**
   * Set by the first exit and not reset, because each opening creates a new panel.
   */
  private isClosing = false;

  constructor(iXPos: number, iYPos: number, oSprite: Texture) {
    const { layer } = this;
    layer.position.set(iXPos, iYPos);
    const shade = layer.addShade(0.5);
    const frame = addPanelFrame(layer);
    const board = frame.addChild(new Container());
    board.addChild(createCentred(oSprite, X, Y));
    board.addChild(new GameText(texts.TEXT_HOW_TO_PLAY, X, 178, { ...lettering(50), wrap: 500 }));
    const { s_bMobile } = globals;
    this.hands = new Layer(board);
    this.hands.addChild(createCentred(getSprite(s_bMobile ? 'help_touch' : 'help_mouse'), 646, 320));
    const ball = this.hands.addChild(createCentred(firstBall(), X, 306));
    ball.scale.set(IN_HAND);
    // The gloves share the ball's position and are added after it, so they are drawn over it. They
    // need no body here, as nothing collides.
    new CGloves(X, 306, getSprite('gloves'), null, this.hands).changeState('perfect');
    const help = s_bMobile ? texts.TEXT_HELP1_MOBILE : texts.TEXT_HELP1_PC;
    board.addChild(new GameText(help, X, 440, { ...lettering(32), wrap: 700 }));
    // A cancelled release does nothing; only a completed tap closes the panel.
    const tap = { release: (_: Touch, cancelled: boolean) => cancelled || this._onExitHelp(), hand: true };
    this.parts = [shade, board];
    for (const part of this.parts) listen(part, tap);
    const next = new CGfxButton(X, 564, getSprite('but_continue'), frame);
    next.addEventListener(ON_MOUSE_UP, this._onExitHelp, this);
    next.pulseAnimation();
    this.animGloves();
  }

  animGloves(): void {
    const { hands } = this;
    const ease = cubic.inOut;
    // The first move covers 100 units, from 0 to 100. Each later one covers 200, between 100 and
    // -100, in the same second.
    hands.tweens.to(hands, { x: SWAY }, 1, {
      ease,
      done: () => hands.tweens.to(hands, { x: -SWAY }, 1, { ease, done: () => this.animGloves() }),
    });
  }

  /** Fades the panel out. The match and its buttons already react while it fades. */
  unload(): void {
    screenOpened();
    for (const part of this.parts) unlisten(part);
    // Ends the swaying, which otherwise starts itself again from its own callbacks.
    this.hands.tweens.clear();
    this.layer.tweens.to(this.layer, { alpha: 0 }, 0.5, { ease: cubic.in, done: () => this.layer.remove() });
  }

  _onExitHelp(): void {
    // The shade, the board and the button can all end up here, and the game must hear of the exit
    // only once.
    if (this.isClosing) return;
    this.isClosing = true;
    (globals.s_oGame as CGame).onExitHelp();
  }
}
