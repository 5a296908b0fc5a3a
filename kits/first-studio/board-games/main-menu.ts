import type { Container, Sprite } from 'pixi.js';
import { SCREENS } from './board-main.ts';
import { FullScreen } from './full-screen.ts';
import { SaveLoadWindow } from './save-load-window.ts';

const BELOW_LOGO = 100;
const STEP = 107;
/** Gap between the buttons for saved games and settings, if they share a row. */
const GAP = 40;
const MARGIN = 8;

/** An animated object between the game's logo and the buttons. Its origin is its centre. */
interface Centrepiece extends Container {
  update(seconds: number): void;
}

interface HomePlan {
  /** Opens the screen with the choices before a game. */
  setup(onePlayer: boolean): void;
  /** Whether there is a button for saved games. */
  hasSaves?: boolean;
  logoScale?: number;
  centrepiece?: Centrepiece;
}

/** The home screen: the game's logo above a column of buttons. */
export class MainMenu extends FullScreen {
  /** Whether no home screen has been opened yet. The first one appears at once, later ones slide in. */
  static isFirstInit = true;

  /** The logo and the buttons. The origin is the middle of the upper edge. */
  private readonly content: Container = this.getSprite();

  constructor(private readonly plan: HomePlan) {
    super();
    void this.main.sdk.trackScreen('SCREEN_HOME');
    const { content } = this;
    const { centrepiece, hasSaves, logoScale = 1 } = plan;
    const logo = this.getBimap('logo', undefined, content);
    logo.scale.set(logoScale);
    const onePlayer = this.getBimap('one_plaier', () => this.onePlayerClick(), content);
    const twoPlayers = this.getBimap('2_plaiers', () => this.twoPlayerClick(), content);
    const options = this.getBimap('MENU-002', () => this.optionClick());
    const rows: Container[] = [onePlayer, twoPlayers, hasSaves ? this.addLoad(options) : options];
    const moreGames = this.addMoreGames(options.height);
    if (moreGames) rows.push(moreGames);
    const top = logo.height + BELOW_LOGO;
    logo.x = -logo.width / 2;
    rows.forEach((row, i) => {
      content.addChild(row).position.set(-row.width / 2, top + i * STEP);
    });
    if (centrepiece) {
      content.addChildAt(centrepiece, 1).position.set(0, top - BELOW_LOGO / 2);
      this.setUpdateFuntion((milliseconds) => centrepiece.update(milliseconds / 1000));
    }
    this.onResize();
    if (!MainMenu.isFirstInit) this.slideIn();
    MainMenu.isFirstInit = false;
  }

  onePlayerClick(): void {
    this.goTo(() => this.plan.setup(true));
  }

  twoPlayerClick(): void {
    this.goTo(() => this.plan.setup(false));
  }

  load(): void {
    this.goTo(() => void this.main.addChild(new SaveLoadWindow(true)));
  }

  optionClick(): void {
    this.goTo(() => this.main.openPause(true));
  }

  private goTo(open: () => void): void {
    this.main.whenThere([SCREENS], () => {
      open();
      this.slideOut();
    });
  }

  /** Shrinks everything if the screen isn't tall enough. */
  override onResize(): void {
    super.onResize();
    const { content, built, main } = this;
    content.scale.set(1);
    const { height } = content;
    content.scale.set(Math.min(1, (main.sHeight - 2 * MARGIN) / height));
    content.position.set(built.width / 2, (built.height - content.height) / 2);
  }

  private addLoad(options: Sprite): Container {
    const row = this.getSprite();
    const load = this.getBimap('load_a', () => this.load(), row);
    row.addChild(options).x = load.width + GAP;
    return row;
  }

  /** Adds the host's button for more games. Returns null if the host has no picture for it. */
  private addMoreGames(height: number): Sprite | null {
    const { moreGames, sdk } = this.main;
    if (!moreGames) return null;
    const button = this.getBimap(moreGames, () => sdk.moreGames());
    button.scale.set(height / moreGames.height);
    return button;
  }
}
