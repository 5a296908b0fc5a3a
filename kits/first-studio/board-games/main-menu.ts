import type { Container, Sprite } from 'pixi.js';
import { FullScreen } from './full-screen.ts';

const BELOW_LOGO = 100;
const STEP = 107;

/** What the home screen of a game leads to. */
interface HomeDoors {
  setup(onePlayer: boolean): void;
  options(): void;
}

/** Something of the game that lives between its logo and the buttons. Its origin is its middle. */
interface Centrepiece extends Container {
  update(seconds: number): void;
}

/** The home screen: the game's logo above a column of buttons. */
export class MainMenu extends FullScreen {
  /** The first home screen is there at once, later ones slide in. */
  static isFirstInit = true;

  private readonly content: Container = this.getSprite();

  constructor(
    private readonly doors: HomeDoors,
    centrepiece: Centrepiece | null = null,
  ) {
    super();
    void this.main.sdk.trackScreen('SCREEN_HOME');
    const { content } = this;
    const logo = this.getBimap('logo', undefined, content);
    logo.scale.set(0.9);
    const onePlayer = this.getBimap('one_plaier', () => this.onePlayerClick(), content);
    const twoPlayers = this.getBimap('2_plaiers', () => this.twoPlayerClick(), content);
    const options = this.getBimap('MENU-002', () => this.optionClick(), content);
    const rows = [logo, onePlayer, twoPlayers, options];
    const moreGames = this.addMoreGames(options.height);
    if (moreGames) rows.push(moreGames);
    rows.forEach((row, i) => {
      row.position.set((this.sWidth - row.width) / 2, i === 0 ? 0 : logo.height + BELOW_LOGO + (i - 1) * STEP);
    });
    if (centrepiece) {
      content.addChildAt(centrepiece, 1).position.set(this.sWidth / 2, logo.height + BELOW_LOGO / 2);
      this.setUpdateFuntion((milliseconds) => centrepiece.update(milliseconds / 1000));
    }
    content.y = (this.sHeight - content.height) / 2;
    if (!MainMenu.isFirstInit) this.slideIn();
    MainMenu.isFirstInit = false;
  }

  onePlayerClick(): void {
    this.doors.setup(true);
    this.slideOut();
  }

  twoPlayerClick(): void {
    this.doors.setup(false);
    this.slideOut();
  }

  optionClick(): void {
    this.doors.options();
    this.slideOut();
  }

  /** The host's own button; without its picture there is none. */
  private addMoreGames(height: number): Sprite | null {
    const { moreGames, sdk } = this.main;
    if (!moreGames) return null;
    const button = this.getBimap(moreGames, () => sdk.moreGames(), this.content);
    button.scale.set(height / moreGames.height);
    return button;
  }
}
