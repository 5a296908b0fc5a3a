/*
 * Loads two pictures first, builds the loading screen from them, and only then lets the main
 * object load the rest. That object reports its progress through `refreshLoader` and finally calls
 * `unload`. The fonts load separately, so the bar can fill before any percentage text exists.
 */
import { Graphics, Sprite } from 'pixi.js';
import { whileArriving } from '../../platform/patience.ts';
import { getSprite, globals, main, settings } from './globals.ts';
import { fadeFromBlack, Layer } from './Layer.ts';
import { createCentred } from './motion/sprites.ts';
import { GameText } from './texts/GameText.ts';

/** The loading screen: the game's icon, and a bar that fills up. */
export class CPreloader {
  /** Settles when texts can be measured and drawn. */
  readonly fonts = Promise.all(
    (main().options.fonts ?? [settings().PRIMARY_FONT]).map((family) => whileArriving(loadFont(family))),
  );
  private layer: Layer | undefined;
  /**
   * Kept so that the text, created once the fonts settle, starts with the current progress.
   */
  private percent = 0;
  private bar: Sprite | undefined;
  private barMask: Graphics | undefined;
  private percentage: GameText | undefined;

  constructor() {
    const library = globals.s_oSpriteLibrary!;
    library.init(() => {}, this._onAllImagesLoaded, this);
    library.addSprite('progress_bar', 'progress_bar.png');
    library.addSprite('200x200', '200x200.jpg');
    // Completion is reported through a promise, after this constructor returns. `CMain` has
    // therefore stored the preloader before `preloaderReady` reads it.
    library.loadSprites();
  }

  refreshLoader(percent: number): void {
    this.percent = percent;
    this.percentage?.setText(`${percent}%`);
    if (!this.bar || !this.barMask) return;
    // A bar 300 wide shows 150 pixels at 50 percent. At 0 percent, one pixel remains, so the mask
    // is never empty.
    const width = Math.max(1, Math.floor((percent * this.bar.width) / 100));
    this.barMask.clear().rect(0, 0, width, this.bar.height).fill(0xffffff);
  }

  unload(): void {
    this.layer?.remove();
  }

  private _onAllImagesLoaded(): void {
    this._init();
    void main().preloaderReady();
  }

  private _init(): void {
    const { CANVAS_WIDTH: w, CANVAS_HEIGHT: h } = settings();
    const layer = new Layer();
    this.layer = layer;
    // Reaches four canvas widths to each side and two heights above and below.
    layer.addChild(new Graphics().rect(-4 * w, -2 * h, 9 * w, 5 * h).fill(main().options.loadingColour ?? '#1e1510'));

    const icon = layer.addChild(createCentred(getSprite('200x200'), w / 2, h / 2 - 80));
    icon.mask = layer.addChild(new Graphics().roundRect(w / 2 - 100, h / 2 - 180, 200, 200, 10).fill(0xffffff));

    const image = getSprite('progress_bar');
    const track = layer.addChild(new Sprite({ texture: image, tint: 0x000000, alpha: 0.4 }));
    this.bar = layer.addChild(new Sprite(image));
    for (const part of [track, this.bar]) part.position.set(w / 2 - image.width / 2, h / 2 + 70);
    this.barMask = layer.addChild(new Graphics());
    // `refreshLoader` draws the mask from 0, 0, so the mask needs the bar's position.
    this.barMask.position.copyFrom(this.bar.position);
    this.bar.mask = this.barMask;
    void this.fonts.then(() => {
      if (layer.destroyed) return;
      this.percentage = layer.addChild(new GameText('', w / 2, h / 2 + 106 + image.height, { size: 30 }));
      this.refreshLoader(this.percent);
    });
    this.refreshLoader(0);
    fadeFromBlack(layer, 0.5);
  }
}

async function loadFont(family: string): Promise<void> {
  const { fonts } = document;
  // The size only completes the font shorthand. The result is empty if no declared face matches
  // the family.
  const declared = await fonts.load(`32px "${family}"`);
  if (declared.length > 0) return;
  // The page declares no file for this font.
  fonts.add(await new FontFace(family, `url("fonts/${family}.woff2")`).load());
}
