import type { Container, Sprite } from 'pixi.js';
import type { ChoiceRow } from './choice-row.ts';
import { FullScreen } from './full-screen.ts';
import { SaveLoadWindow } from './save-load-window.ts';
import { ScrollWithImages } from './scroll-with-images.ts';

const THEMES = [1, 2, 3, 4, 5];
const CARD = { wide: 780, narrow: 560, foot: 38 };
const GAPS = { row: 15, column: 10, aboveChoice: 15, aboveThemes: 30, betweenThemes: 30, atFoot: 20 };
/** When the choosers for board and pieces are side by side, each is this many units from the middle. */
const ASIDE = 180;

interface PauseButton {
  image: string;
  click(menu: PauseMenu): void;
}

export interface PausePlan {
  /** Buttons before the sound switch. They are only shown during a game. */
  extras?: readonly PauseButton[];
  /** Whether the game can be saved. */
  hasSaves?: boolean;
  /** Adds a choice that only this game has, above the designs. */
  choice?(menu: PauseMenu): ChoiceRow<number>;
}

/**
 * The sound switch and the designs of board and pieces. Opened from home it shows the game's settings, otherwise it
 * pauses the game.
 */
export class PauseMenu extends FullScreen {
  protected readonly card = this.addCard();
  protected readonly foot = this.addCard();
  protected readonly content: Container = this.getSprite();
  protected readonly soundSwitch: Container;
  protected readonly boardThemes: ScrollWithImages;
  protected readonly pieceThemes: ScrollWithImages;
  protected readonly back: Sprite;
  protected readonly home: Sprite | null;
  private readonly soundOn: Sprite;
  private readonly soundOff: Sprite;
  /** The first row: the sound switch, and during a game also the game's buttons. */
  private readonly firstRow: Container[];
  readonly choice: ChoiceRow<number> | null;

  constructor(
    protected readonly isFromMainMenu: boolean,
    { extras = [], hasSaves = false, choice }: PausePlan = {},
  ) {
    super();
    void this.main.sdk.trackScreen(isFromMainMenu ? 'SCREEN_SETTINGS' : 'SCREEN_PAUSE');
    if (!isFromMainMenu) this.main.paused = true;
    const { content } = this;
    this.soundSwitch = this.getSprite(content);
    this.soundOn = this.getBimap('sound', () => this.soundClick(), this.soundSwitch);
    this.soundOff = this.getBimap('sounds_off', () => this.soundClick(), this.soundSwitch);
    this.updateSoundBtn();
    const button = (image: string, click: () => void) => this.getBimap(image, click, content);
    this.firstRow = [this.soundSwitch];
    if (!isFromMainMenu) {
      this.firstRow.unshift(...extras.map(({ image, click }) => button(image, () => click(this))));
      if (hasSaves) this.firstRow.push(button('save', () => this.saveClick()));
    }
    this.choice = choice ? content.addChild(choice(this)) : null;
    const { curTheme, curThemeChess } = this.main.desk!;
    this.boardThemes = this.addThemes(curTheme, 'Desk theme', 'icon_chess_bg_');
    this.pieceThemes = this.addThemes(curThemeChess, 'Chesses theme', 'icon_set');
    this.back = this.getBimap(isFromMainMenu ? 'Back-001' : 'resume', () => this.backClick());
    this.home = isFromMainMenu ? null : this.getBimap('home_copy', () => void this.mainMenuClick());
    this.onResize();
    this.slideIn();
  }

  soundClick(): void {
    const { sounds, sdk } = this.main;
    sounds.mute(!sounds.muted);
    const volume = sounds.muted ? 0 : 1;
    void sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: volume, sfxVolume: volume });
    this.updateSoundBtn();
  }

  updateSoundBtn(): void {
    this.soundOn.alpha = this.main.sounds.muted ? 0 : 1;
    this.soundOff.alpha = this.main.sounds.muted ? 1 : 0;
  }

  /** Applies the chosen designs. Every other way to leave the screen discards them. */
  backClick(): void {
    const desk = this.main.desk!;
    desk.curTheme = this.boardThemes.curIndex + 1;
    desk.curThemeChess = this.pieceThemes.curIndex + 1;
    if (this.isFromMainMenu) {
      desk.updateTheme();
      this.main.openHome();
      this.slideOut();
    } else this.resume();
  }

  /** Returns to the game. */
  resume(): void {
    void this.main.sdk.trackScreen('SCREEN_LEVEL');
    this.main.paused = false;
    this.leave();
  }

  saveClick(): void {
    this.main.addChild(new SaveLoadWindow());
    this.leave();
  }

  /** Gives up the game. The host may show an advert first. */
  async mainMenuClick(): Promise<void> {
    this.fire();
    await this.main.sdk.trackEvent('EVENT_LEVELFAIL', { levelName: this.main.desk!.levelName, reason: 'quit' });
    this.main.openHome();
    this.leave();
  }

  /** Closes the screen and shows the board in the designs that apply now. */
  leave(): void {
    this.main.desk!.updateTheme();
    this.main.ingameMenu?.onResize();
    this.slideOut();
  }

  override onResize(): void {
    super.onResize();
    const { content, back, home, built } = this;
    const bottom = this.layoutThemes(this.layoutButtons());
    const foot = this.aboveBottom(back.height);
    const row = back.width + (home ? GAPS.atFoot + home.width : 0);
    back.position.set((built.width - row) / 2, foot);
    home?.position.set(back.x + back.width + GAPS.atFoot, foot);
    this.layoutFoot(this.foot, home ? [back, home] : [back]);
    content.y = (built.height - bottom - back.height) / 2 - 30;
    this.layoutCard(this.firstRow[0]!, bottom + CARD.foot);
  }

  /**
   * Places the two choosers below `top`: one above the other, or side by side on a wide screen. Returns the y at which
   * they end.
   */
  protected layoutThemes(top: number): number {
    const { boardThemes, pieceThemes, built, isUpright } = this;
    const left = (built.width - boardThemes.maxSize) / 2;
    const { imageHeight } = boardThemes;
    boardThemes.position.set(isUpright ? left : left - ASIDE, top);
    if (isUpright) pieceThemes.position.set(left, top + imageHeight + GAPS.betweenThemes);
    else pieceThemes.position.set(left + ASIDE, top + (imageHeight - pieceThemes.imageHeight) / 2);
    return Math.max(top + imageHeight, pieceThemes.y + pieceThemes.imageHeight);
  }

  /** Places the card behind the controls. The first control lies across the card's upper edge. */
  protected layoutCard(first: Container, bottom: number): void {
    const { card, content, built } = this;
    const width = this.isUpright ? CARD.narrow : CARD.wide;
    const top = first.y + first.height / 2;
    card.resize(width, bottom - top).position.set((built.width - width) / 2, content.y + top);
  }

  protected get isUpright(): boolean {
    return this.main.sHeight > this.main.sWidth;
  }

  /** Places the buttons and the game's own choice. Returns the y at which the designs begin. */
  private layoutButtons(): number {
    const { firstRow, choice, built, isUpright } = this;
    const middle = built.width / 2;
    const width = firstRow.reduce((sum, button) => sum + button.width + GAPS.row, -GAPS.row);
    let [x, y] = [middle - width / 2, 0];
    for (const button of firstRow) {
      button.position.set(isUpright ? middle - button.width / 2 : x, y);
      x += button.width + GAPS.row;
      if (isUpright) y += button.height + GAPS.column;
    }
    y = isUpright ? y - GAPS.column : firstRow[0]!.height;
    if (!choice) return y + GAPS.aboveThemes;
    choice.position.set(middle - choice.width / 2, y + GAPS.aboveChoice);
    return choice.y + choice.height + GAPS.aboveThemes;
  }

  private addThemes(theme: number, caption: string, prefix: string): ScrollWithImages {
    const images = THEMES.map((n) => this.getBitmapData(`${prefix}${n}`));
    return this.content.addChild(new ScrollWithImages(theme - 1, caption, images, () => this.showThemes()));
  }

  /** Shows the chosen designs at once in the decoration around the screen. */
  private showThemes(): void {
    this.scenery?.dress(this.boardThemes.curIndex + 1, this.pieceThemes.curIndex + 1);
  }
}
