import { Container, Rectangle } from 'pixi.js';
import { getSprite, settings } from '../globals.ts';
import { Layer } from '../Layer.ts';
import { createCentred } from '../motion/sprites.ts';
import { ON_MOUSE_DOWN } from '../settings.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';

const FADE = 0.5;
/** A tap counts up to this many pixels left or right of an arrow's centre, because arrows are narrow on phones. */
const BESIDE = 65;

interface TutorialOptions {
  /** Each function adds the words and pictures of one page. The origin of `page` is the panel's centre. */
  pages: readonly ((page: Container) => void)[];
  /** Distance of the arrows from the panel's centre. */
  arrowX: number;
  /** Distance of the closing button from the panel's lower edge. */
  closeAbove: number;
  /** Makes the panel opaque, because there is text behind it. */
  isSolid?: boolean;
  /** Called when the panel has faded away. */
  closed(): void;
}

/** Explains the game page by page. After the last page, the first one comes again. */
export class CPanelTutorial {
  private readonly layer = new Layer();
  private readonly panel = new Container();
  private readonly buttons: CGfxButton[];
  private page = new Container();
  private _iCurrentPage = 0;

  constructor(private readonly options: TutorialOptions) {
    const { CANVAS_WIDTH, CANVAS_HEIGHT } = settings();
    const { layer, panel } = this;
    layer.addShade(0.7);
    panel.position.set(CANVAS_WIDTH / 2, CANVAS_HEIGHT / 2);
    layer.addChild(panel);
    panel.addChild(createCentred(getSprite('msg_box'))).alpha = options.isSolid ? 1 : 0.8;
    const add = (image: string, x: number, y: number, press: () => void) => {
      const button = new CGfxButton(x, y, getSprite(image), panel);
      button.addEventListener(ON_MOUSE_DOWN, press, this);
      return button;
    };
    const next = add('skip_arrow', options.arrowX, 0, this.onButNext);
    const back = add('skip_arrow_left', -options.arrowX, 0, this.onButBack);
    const { height } = panel.getLocalBounds();
    for (const arrow of [next, back])
      arrow.getButtonImage().hitArea = new Rectangle(-BESIDE, -height / 2, 2 * BESIDE, height);
    const skip = add('but_next', 0, height / 2 - options.closeAbove, this.onButSkip);
    this.buttons = [next, back, skip];
    this.loadPage(0);
    layer.alpha = 0;
    layer.tweens.to(layer, { alpha: 1 }, FADE);
  }

  loadPage(page: number): void {
    this._iCurrentPage = page;
    this.page.destroy({ children: true });
    this.page = this.panel.addChild(new Container());
    this.options.pages[page]!(this.page);
  }

  onButNext(): void {
    this.turn(1);
  }

  onButBack(): void {
    this.turn(-1);
  }

  onButSkip(): void {
    for (const button of this.buttons) button.disable();
    const { layer } = this;
    layer.tweens.to(layer, { alpha: 0 }, FADE, {
      done: () => {
        layer.remove();
        this.options.closed();
      },
    });
  }

  private turn(by: number): void {
    const { length } = this.options.pages;
    this.loadPage((this._iCurrentPage + by + length) % length);
  }
}
