import type { Container, Sprite } from 'pixi.js';
import { BoardMain } from './board-main.ts';
import { FullScreen } from './full-screen.ts';
import { ScrollWithImages } from './scroll-with-images.ts';

const THEMES = [1, 2, 3, 4, 5];
const CARD = { wide: 780, narrow: 560 };

/** What the settings and the pause screen share: the sound switch and the looks of board and pieces. */
export abstract class ThemeScreen extends FullScreen {
  private readonly card = this.addCard();
  protected readonly content: Container = this.getSprite();
  protected readonly boardThemes: ScrollWithImages;
  protected readonly pieceThemes: ScrollWithImages;
  protected readonly soundOn: Sprite;
  private readonly soundOff: Sprite;

  constructor() {
    super();
    this.soundOn = this.getBimap('sound', () => this.soundClick(), this.content);
    this.soundOff = this.getBimap('sounds_off', () => this.soundClick(), this.content);
    this.updateSoundBtn();
    const { curTheme, curThemeChess } = BoardMain.current.desk!;
    this.boardThemes = this.addStrip(curTheme, 'Desk theme', 'icon_chess_bg_');
    this.pieceThemes = this.addStrip(curThemeChess, 'Chesses theme', 'icon_set');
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

  /** Puts the chosen looks on the board. */
  protected applyThemes(): void {
    const desk = this.main.desk!;
    desk.curTheme = this.boardThemes.curIndex + 1;
    desk.curThemeChess = this.pieceThemes.curIndex + 1;
    desk.updateTheme();
  }

  /** Sound switch at `top`, below it the strips: one over the other, or side by side on a wide screen. */
  protected layoutControls(top: number): void {
    const { soundOn, soundOff, boardThemes, pieceThemes, main, built } = this;
    for (const switched of [soundOn, soundOff]) switched.position.set((built.width - switched.width) / 2, top);
    const left = (built.width - boardThemes.maxSize) / 2;
    const stripTop = top + soundOn.height + 45;
    if (main.sHeight > main.sWidth) {
      boardThemes.position.set(left, stripTop);
      pieceThemes.position.set(left, stripTop + boardThemes.imageHeight + 30);
    } else {
      boardThemes.position.set(left - 180, stripTop);
      pieceThemes.position.set(left + 180, stripTop + (boardThemes.imageHeight - pieceThemes.imageHeight) / 2);
    }
  }

  /** Puts the card behind the controls: the first one stands across its upper edge. */
  protected layoutCard(first: Sprite, bottom: number): void {
    const { card, main, content, built } = this;
    const width = main.sHeight > main.sWidth ? CARD.narrow : CARD.wide;
    const top = first.y + first.height / 2;
    card.resize(width, bottom - top).position.set((built.width - width) / 2, content.y + top);
  }

  /** What lies around the screen shows the chosen looks at once. */
  private showThemes(): void {
    this.scenery?.dress(this.boardThemes.curIndex + 1, this.pieceThemes.curIndex + 1);
  }

  private addStrip(theme: number, caption: string, prefix: string): ScrollWithImages {
    const images = THEMES.map((n) => this.getBitmapData(`${prefix}${n}`));
    return this.content.addChild(new ScrollWithImages(theme - 1, caption, images, () => this.showThemes()));
  }
}
