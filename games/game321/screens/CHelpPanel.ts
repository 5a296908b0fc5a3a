import type { Container } from 'pixi.js';
import { getSprite, globals } from '../../../kits/class-per-file-studio/globals.ts';
import { listen } from '../../../kits/class-per-file-studio/input/StagePointers.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { addGoSign } from '../../../kits/class-per-file-studio/panels/go-sign.ts';
import { SlidingPanel } from '../../../kits/class-per-file-studio/panels/SlidingPanel.ts';
import { GameText, type TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { halves } from '../../../kits/class-per-file-studio/widgets/CToggle.ts';
import { cubic, quart, sine } from '../../../platform/ease.ts';
import type { Touch } from '../../../platform/pointers.ts';
import { texts } from '../texts.ts';
import type { CGame } from './CGame.ts';
import { GOLD, lettering } from './lettering.ts';

const SIZE = 27;

/** Explains how to aim and shoot, before each game. A tap anywhere starts the game. */
export class CHelpPanel {
  private readonly panel = new SlidingPanel({ panel: 'general_panel', seconds: 0.5, ease: quart.in });
  private isPressed = false;

  constructor() {
    if (globals.s_bMobile) this.showThumbs();
    else this.showKeys();
    const { content, layer, shade } = this.panel;
    addGoSign(content, layer.tweens, getSprite('general_panel'));
    const tap = { release: (_: Touch, cancelled: boolean) => cancelled || this._onExitHelp(), hand: true };
    for (const part of [shade, content]) listen(part, tap);
  }

  unload(): void {
    this.panel.layer.remove();
  }

  private showKeys(): void {
    const text = { align: 'left', wrap: 320 } as const;
    this.write(texts.TEXT_HELP1, -330, -138, text);
    this.put('scope', 70, -104).scale.set(0.8);
    this.put('keys', 240, -104);
    this.write(texts.TEXT_HELP2, -330, 38, text);
    this.put('space_bar', 170, 50);
    this.write(texts.TEXT_HELP3, 0, 158, { wrap: 640 }, GOLD);
  }

  /** Shows a left hand that steers and a right hand that shoots. */
  private showThumbs(): void {
    const { content, layer } = this.panel;
    const { tweens } = layer;
    this.put('dividing_line', 0, -40);
    this.write(texts.TEXT_HELP_MOB1, -175, -160, { wrap: 300 });
    this.write(texts.TEXT_HELP_MOB2, 175, -160, { wrap: 300 });
    const stick = content.addChild(createCentred(halves(getSprite('joypad'))[0]!, -190, 40));
    stick.scale.set(0.5);
    const steering = this.put('swift_hand', -200, 76);
    tweens.to(steering, { x: steering.x + 50 }, 1, { ease: cubic.in, repeat: Infinity, reflect: true });
    tweens.to(steering, { y: steering.y + 30 }, 0.5, { ease: sine.out, repeat: Infinity, reflect: true });
    const target = this.put('scope', 170, 24);
    target.scale.set(0.6);
    const tapping = this.put('touch_hand', 184, 72);
    tweens.to(tapping.scale, { x: 0.9, y: 0.9 }, 0.25, { ease: cubic.in, repeat: Infinity, reflect: true });
    this.write(texts.TEXT_HELP3, 0, 188, { wrap: 640 }, GOLD);
  }

  private write(text: string, x: number, y: number, style: Partial<TextOptions>, colour?: string): void {
    this.panel.content.addChild(new GameText(text, x, y, { ...lettering(SIZE, colour), ...style }));
  }

  private put(picture: string, x: number, y: number): Container {
    return this.panel.content.addChild(createCentred(getSprite(picture), x, y));
  }

  private _onExitHelp(): void {
    if (this.isPressed) return;
    this.isPressed = true;
    this.panel.leave(() => (globals.s_oGame as CGame | null)?._onExitHelp());
  }
}
