import type { Sprite } from 'pixi.js';
import { addBackground } from '../../../kits/class-per-file-studio/background.ts';
import { CornerScreen } from '../../../kits/class-per-file-studio/CornerScreen.ts';
import { getSprite, globals, main } from '../../../kits/class-per-file-studio/globals.ts';
import { createCentred } from '../../../kits/class-per-file-studio/motion/sprites.ts';
import { warmUp } from '../../../kits/class-per-file-studio/motion/warm-up.ts';
import { ON_MOUSE_UP } from '../../../kits/class-per-file-studio/settings.ts';
import { seenArea, sizeForThumb } from '../../../kits/class-per-file-studio/sizing.ts';
import { CGfxButton } from '../../../kits/class-per-file-studio/widgets/CGfxButton.ts';
import { Hero } from '../../../kits/class-per-file-studio/widgets/Hero.ts';
import { later } from '../assets.ts';
import { settings, storedBest, visit } from '../globals.ts';

const LYING = {
  title: { x: 790, y: 178, width: 640 },
  striker: { x: 372, y: 606, height: 600 },
  keeper: { x: 1082, y: 578, height: 400 },
  play: { x: settings.CANVAS_WIDTH / 2 + 110, y: settings.CANVAS_HEIGHT - 130, size: 1 },
};
type Layout = typeof LYING;
/** Layouts for upright windows, on a tablet and on a tall phone. The parts are larger, and one below the other. */
const TABLET: Layout = {
  title: { x: 680, y: -155, width: 700 },
  striker: { x: 440, y: 745, height: 740 },
  keeper: { x: 940, y: 725, height: 520 },
  play: { x: 680, y: 835, size: 1.3 },
};
const PHONE: Layout = {
  title: { x: 680, y: -330, width: 980 },
  striker: { x: 440, y: 900, height: 1040 },
  keeper: { x: 950, y: 870, height: 700 },
  play: { x: 680, y: 1130, size: 1.8 },
};

/** Height divided by width of the windows for these two layouts. */
const SHAPES = { tablet: 1.25, phone: 2.16 };

function layoutFor(shape: number): Layout {
  if (shape < SHAPES.tablet) return LYING;
  const part = Math.min(1, (shape - SHAPES.tablet) / (SHAPES.phone - SHAPES.tablet));
  const mix = <T extends Record<string, number>>(from: T, to: T) =>
    Object.fromEntries(Object.entries(from).map(([name, value]) => [name, value + (to[name]! - value) * part])) as T;
  return {
    title: mix(TABLET.title, PHONE.title),
    striker: mix(TABLET.striker, PHONE.striker),
    keeper: mix(TABLET.keeper, PHONE.keeper),
    play: mix(TABLET.play, PHONE.play),
  };
}

/** The first screen: one button that starts a series. */
export class CMenu extends CornerScreen {
  private readonly keeper: Hero;
  private readonly striker: Hero;
  private readonly title: Sprite;
  private readonly play: CGfxButton;

  constructor() {
    super('s_oMenu');
    const { layer } = this;
    addBackground(layer, 'bg_menu', 'menu_around');
    this.keeper = new Hero(layer, layer.tweens, 'menu_keeper', LYING.keeper, 0.6);
    this.striker = new Hero(layer, layer.tweens, 'menu_striker', LYING.striker, 1.3);
    this.title = layer.addChild(createCentred(getSprite('title')));
    this.play = new CGfxButton(0, 0, getSprite('but_play'), layer);
    this.play.addEventListener(ON_MOUSE_UP, this._onButPlayRelease, this);
    this.play.pulseAnimation();
    this.addCorners({ right: ['audio'] });
    warmUp(layer, [...later.play, ...later.dives]);
    // If nothing can be stored, the best score since the page was opened stays.
    if (globals.s_bStorageAvailable) visit.s_iBestScore = storedBest();
  }

  override refreshButtonPos(offsetX: number, offsetY: number): void {
    super.refreshButtonPos(offsetX, offsetY);
    const { left, top, right, bottom } = seenArea();
    const { title, striker, keeper, play } = layoutFor((bottom - top) / (right - left));
    this.title.position.set(title.x, title.y);
    this.title.scale.set(title.width / Math.max(1, this.title.texture.width));
    this.striker.stand(striker);
    this.keeper.stand(keeper);
    this.play.setPosition(play.x, play.y);
    this.play.setSize(play.size);
  }

  protected override cornerSize(): number {
    return sizeForThumb(getSprite('audio_icon').height);
  }

  private _onButPlayRelease(): void {
    this.unload();
    main().gotoGame();
  }
}
