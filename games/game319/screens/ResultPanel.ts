import type { Texture } from 'pixi.js';
import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { Layer } from '../../../kits/class-per-file-studio/Layer.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { ON_MOUSE_DOWN } from '../../../kits/class-per-file-studio/settings.ts';
import { GameText, type TextOptions } from '../../../kits/class-per-file-studio/texts/GameText.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { Hero } from '../../../kits/class-per-file-studio/widgets/Hero.ts';
import { cubic, type Ease } from '../../../platform/ease.ts';
import { settings } from '../globals.ts';
import type { CGame } from './CGame.ts';
import { golden } from './lettering.ts';
import { addPanelFrame } from './upright.ts';

const { CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF, CANVAS_HEIGHT } = settings;
/** Position of the keeper, and x of the centre of all texts beside them. */
const KEEPER = { x: 424, y: 624, height: 560 };
export const COLUMN = 732;
const SLOT_Y = 314;
const WAIT = 0.25;
const RISE = 1.25;
const LIGHTEN = 0.4;

/** The common part of the panels for won and lost matches. It slides up from below, and its buttons work at once. */
export class ResultPanel {
  protected readonly layer = new Layer();
  protected readonly group: Layer;
  protected readonly match = globals.s_oGame as CGame;
  private readonly shade = this.layer.addShade(0);
  private readonly buttons: CGfxButton[] = [];
  private isCounted = false;

  constructor(board: Texture) {
    this.group = new Layer(addPanelFrame(this.layer));
    this.group.addChild(createCentred(board, CANVAS_WIDTH_HALF, CANVAS_HEIGHT_HALF));
    this.group.y = CANVAS_HEIGHT;
  }

  /** Adds the keeper, happy or sad. */
  protected addKeeper(isGlad: boolean): void {
    new Hero(this.group, this.group.tweens, isGlad ? 'hero_glad' : 'hero_sad', KEEPER, isGlad ? 0.4 : 1.4);
  }

  /** Writes the main result in large golden letters. */
  protected writeResult(result: string): GameText {
    this.group.addChild(createCentred(getSprite('score_slot'), COLUMN, SLOT_Y));
    return this.write(result, SLOT_Y, { ...golden(108), baseline: 'middle' });
  }

  protected write(text: string, y: number, style: TextOptions): GameText {
    return this.group.addChild(new GameText(text, COLUMN, y, style));
  }

  /** Adds a button. Only the first press on any of the panel's buttons counts. */
  protected addButton(x: number, image: string, press: () => void): CGfxButton {
    const button = new CGfxButton(x, 564, getSprite(image), this.group);
    button.addEventListener(ON_MOUSE_DOWN, () => {
      for (const one of this.buttons) one.block(true);
      // Count the match now, because the panel may still be moving. Otherwise it is counted when the panel stops.
      this.countForAdvert();
      press();
    });
    this.buttons.push(button);
    return button;
  }

  protected rise(ease: Ease, arrived: () => void = () => {}): void {
    const { tweens } = this.layer;
    tweens.to(this.shade, { alpha: 0.5 }, 0.5, { ease: cubic.out });
    const done = () => {
      arrived();
      this.countForAdvert();
    };
    tweens.to(this.group, { y: 0 }, RISE, { delay: WAIT, ease, done });
  }

  /** Removes the panel with an animation, while the next match already runs behind it. */
  protected leave(to: { y: number } | { alpha: number }, seconds: number, ease: Ease): void {
    const { layer, group, shade } = this;
    layer.tweens.stop(group);
    layer.tweens.stop(shade);
    layer.tweens.to(shade, { alpha: 0 }, LIGHTEN, { ease: cubic.out, done: () => shade.destroy() });
    layer.tweens.to(group, to, seconds, { ease, done: () => layer.remove() });
  }

  private countForAdvert(): void {
    if (this.isCounted) return;
    this.isCounted = true;
    if (globals.s_iAdsLevel === settings.NUM_LEVEL_FOR_ADS) {
      main().trigger('show_interlevel_ad');
      globals.s_iAdsLevel = 1;
    } else globals.s_iAdsLevel++;
  }
}
