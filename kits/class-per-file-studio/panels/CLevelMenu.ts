import { Container } from 'pixi.js';
import { CornerScreen } from '../CornerScreen.ts';
import { getSprite, main, settings } from '../globals.ts';
import type { Layer } from '../Layer.ts';
import { ON_MOUSE_UP } from '../settings.ts';
import { CGfxButton } from '../widgets/CGfxButton.ts';
import type { Widget } from '../widgets/Widget.ts';
import { fitGrid, levelPages } from './level-pages.ts';

export interface LevelMenuOptions {
  levels: number;
  /** Adds background and title to the screen, beneath the buttons. Objects on `board` are scaled like the levels. */
  decorate(layer: Layer, board: Container): void;
  createButton(x: number, y: number, index: number, parent: Container): Widget;
  /** Visible size of a button. `gap` is the space beside it, used only to find out how many columns fit. */
  button: { width: number; height: number; gap: number };
  /** x of a column's buttons on their page. */
  columnX(column: number, columns: number): number;
  firstRowY: number;
  /** Where each page has its centre. If `hangs` is set, `y` is the place of the page's origin instead. */
  page: { x: number; y: number; hangs?: boolean };
  /** First the arrow to the next page, then the arrow back. `turn` is in degrees. */
  arrows: { image: string; x: number; y: number; turn: number }[];
  /** Called when the player chooses a level. It opens the game and unloads this screen, in any order. */
  choose(index: number): void;
}

/** The screen on which the player chooses a level. */
export class CLevelMenu extends CornerScreen {
  /** Holds the levels. */
  protected readonly board = new Container();
  private readonly pages: Container[] = [];
  private page = 0;

  constructor(private readonly options: LevelMenuOptions) {
    super('s_oLevelMenu');
    const { layer } = this;
    options.decorate(layer, this.board);
    layer.addChild(this.board);
    const _oButExit = new CGfxButton(0, 0, getSprite('but_exit'), layer);
    _oButExit.addEventListener(ON_MOUSE_UP, this._onExit, this);
    this.addCorners({ left: ['fullscreen'], right: [_oButExit, 'audio'] });
    this._checkBoundLimits(getSprite('but_exit').height);
    this.createPages();
  }

  _onRight(): void {
    this.turnTo(this.page + 1);
  }

  _onLeft(): void {
    this.turnTo(this.page - 1);
  }

  _onButLevelRelease(index: number): void {
    this.options.choose(index);
  }

  /** Reduces the rows and columns of a page to as many as fit. The settings keep the new numbers. */
  private _checkBoundLimits(cornerHeight: number): void {
    const record = settings();
    const { width, height, gap } = this.options.button;
    const fitted = fitGrid(record.NUM_ROWS_PAGE_LEVEL ?? 1, record.NUM_COLS_PAGE_LEVEL ?? 1, {
      width: record.CANVAS_WIDTH - 2 * record.EDGEBOARD_X,
      height: record.CANVAS_HEIGHT - 2 * record.EDGEBOARD_Y - 2 * cornerHeight,
      stepX: width + gap,
      stepY: height + 20,
    });
    record.NUM_ROWS_PAGE_LEVEL = fitted.rows;
    record.NUM_COLS_PAGE_LEVEL = fitted.columns;
  }

  private createPages(): void {
    const { levels, columnX, firstRowY, button, createButton, page: place, arrows } = this.options;
    const { NUM_ROWS_PAGE_LEVEL: rows = 1, NUM_COLS_PAGE_LEVEL: columns = 1 } = settings();
    for (const levelsOfPage of levelPages(levels, rows, columns)) {
      const page = this.board.addChild(new Container());
      for (const { index, column, row } of levelsOfPage) {
        const y = firstRowY + row * (button.height + 20);
        const made = createButton(columnX(column, columns), y, index, page);
        made.addEventListenerWithParams(ON_MOUSE_UP, this._onButLevelRelease, this, index);
      }
      const bounds = page.getLocalBounds();
      page.pivot.set(bounds.x + bounds.width / 2, place.hangs ? 0 : bounds.y + bounds.height / 2);
      page.position.set(place.x, place.y);
      page.visible = this.pages.length === 0;
      this.pages.push(page);
    }
    if (this.pages.length < 2) return;
    arrows.forEach(({ image, x, y, turn }, i) => {
      const arrow = new CGfxButton(x, y, getSprite(image), this.layer);
      arrow.getButtonImage().angle = turn;
      arrow.addEventListener(ON_MOUSE_UP, i === 0 ? this._onRight : this._onLeft, this);
    });
  }

  private turnTo(page: number): void {
    this.pages[this.page]!.visible = false;
    this.page = (page + this.pages.length) % this.pages.length;
    this.pages[this.page]!.visible = true;
  }

  private _onExit(): void {
    this.unload();
    main().gotoMenu();
  }
}
