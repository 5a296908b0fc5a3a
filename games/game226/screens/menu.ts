import type { Container, Sprite } from 'pixi.js';
import { type Button, sheetButton } from '../engine/button.ts';
import { State } from '../engine/state.ts';
import type { PictureName } from '../picture-list.ts';
import { readStored } from '../project-info.ts';
import { SettingsWindow } from './settings.ts';
import { sprite } from './sprite.ts';
import { StatisticsWindow } from './statistics.ts';
import { group } from './window.ts';

/** The main menu: play, help, and the windows for settings and statistics. */
export class MenuState extends State {
  private canvas!: Container;
  private logo!: Sprite;
  private title!: Sprite;
  private rack!: Sprite;
  private play!: Button;
  private stats!: Button;
  private help!: Button;
  private options!: Button;
  private twoPlayers!: Button;
  private versusComputer!: Button;
  private moreGames!: Button;
  private settings!: SettingsWindow;
  private statistics!: StatisticsWindow;
  /** Whether the player has started a match or the demonstration. Then buttons have no effect. */
  private leaves = false;
  /** Action of the last button that was pressed before the files for its window had loaded. */
  private wanted: (() => void) | null = null;

  override init(): void {
    const { sdk, projectInfo, store } = this.game;
    void sdk.trackScreen('SCREEN_HOME');
    readStored(projectInfo, store);
  }

  override create(): void {
    const { game } = this;
    const { pictures, stage } = game;
    game.projectInfo.tutorial = false;
    this.leaves = false;
    this.logo = sprite(pictures, 'qorvela', 0, 0, 1);
    this.title = sprite(pictures, 'title');
    this.rack = sprite(pictures, 'rack');
    this.play = this.button('playButton', () => this.chooseMode());
    this.twoPlayers = this.button('pVpButton', () => this.start(2));
    this.versusComputer = this.button('pVAIButton', () => this.start(1));
    this.stats = this.button('statsButton', () => this.open(this.statistics, 'SCREEN_OTHER', 'SCREEN_STATISTICS'));
    this.help = this.button('helpButton', () => this.showHelp());
    this.options = this.button('settingsButton', () => this.open(this.settings, 'SCREEN_SETTINGS'));
    this.settings = new SettingsWindow(game, () => this.showMenuItems());
    this.statistics = new StatisticsWindow(game, () => this.showMenuItems());
    this.moreGames = this.button('moreGames', () => game.sdk.moreGames());
    for (const hidden of [this.twoPlayers, this.versusComputer, this.settings, this.statistics]) hidden.visible = false;
    this.canvas = group(this.logo, this.title, ...this.mainItems, this.twoPlayers, this.versusComputer);
    this.canvas.addChild(this.settings, this.moreGames);
    stage.addChild(this.canvas, this.statistics);
    this.resizeGame();
    // The title and the balls are already visible since the loading screen, so they don't fade in.
    for (const item of [...this.mainItems, this.logo, this.moreGames]) if (item !== this.rack) this.fadeIn(item);
    void game.later.start();
    void game.takeMoreGamesImage();
  }

  /** Closes the open window and shows the menu again. */
  showMenuItems(): void {
    this.game.pointer.spend();
    this.settings.visible = this.statistics.visible = false;
    for (const item of this.mainItems) this.fadeIn(item);
    void this.game.sdk.trackScreen('SCREEN_HOME');
  }

  override resizeGame(): void {
    if (!this.canvas) return;
    const { width: w, height: h, upright } = this.game;
    const place = (item: Container, x: number, y: number) => item.position.set(x, y);
    const foot = upright ? 384 : 486;
    const edge = upright ? 0 : 1;
    place(this.canvas, w / 2, h / 2);
    place(this.title, 0, upright ? -480 : -324);
    place(this.rack, 0, 0.05 * h);
    place(this.play, 0, foot);
    this.play.moveAnchor(0.5, edge);
    place(this.stats, -150, foot);
    this.stats.moveAnchor(1, edge);
    place(this.help, 150, foot);
    this.help.moveAnchor(0, edge);
    place(this.options, w / 2 - 100, -h / 2 + 100);
    this.options.moveAnchor(1, 0);
    place(this.twoPlayers, 0, (upright ? 0.07 : 0.16) * h);
    place(this.versusComputer, 0, (upright ? -0.07 : -0.05) * h);
    for (const mode of [this.twoPlayers, this.versusComputer]) mode.moveAnchor(0.5, 0);
    place(this.settings, 0, upright ? 0 : 120);
    place(this.statistics, w / 2, h / 2 + (upright ? 0 : 120));
    place(this.logo, w / 2 - 40, h / 2 - 40);
    this.moreGames.scale.set(this.moreGamesScale);
    if (upright) place(this.moreGames, 0, 0.45 * h);
    else place(this.moreGames, -0.45 * w, this.logo.y + this.logo.height / 2);
    this.moreGames.moveAnchor(upright ? 0.5 : 0, 1);
  }

  private get mainItems(): Container[] {
    return [this.rack, this.play, this.stats, this.help, this.options];
  }

  /** The host's picture can have any size, so it is scaled down to fit. */
  private get moreGamesScale(): number {
    const { width, height } = this.game.pictures.get('moreGames');
    return Math.min(0.6, 360 / width, 170 / height);
  }

  private button(name: PictureName, act: () => void): Button {
    const { pictures, later, state } = this.game;
    return sheetButton(pictures, name, () => {
      if (later.has(['windows'])) {
        if (!this.leaves) act();
        return;
      }
      this.wanted = act;
      void later.want('windows').then(() => {
        if (this.wanted !== act || this.leaves || state.current !== 'mainMenu') return;
        this.wanted = null;
        act();
      });
    });
  }

  private fadeIn(item: Container): void {
    item.visible = true;
    item.alpha = 0;
    this.game.tweens.to(item, { alpha: 1 }, 0.5);
  }

  private hideMainItems(): void {
    this.game.pointer.spend();
    for (const item of this.mainItems) item.visible = false;
  }

  private open(window: Container, ...screen: Parameters<typeof this.game.sdk.trackScreen>): void {
    this.hideMainItems();
    this.fadeIn(window);
    void this.game.sdk.trackScreen(...screen);
  }

  private chooseMode(): void {
    this.hideMainItems();
    this.fadeIn(this.twoPlayers);
    this.fadeIn(this.versusComputer);
    void this.game.sdk.trackScreen('SCREEN_LEVELSELECT');
  }

  private start(mode: 1 | 2): void {
    const { projectInfo, tweens } = this.game;
    this.leaves = true;
    projectInfo.mode = mode;
    projectInfo.levelName = mode === 1 ? `1player_${projectInfo.aiRating}` : '2players';
    tweens.to(this.canvas, { alpha: 0 }, 1, {
      done: () => {
        projectInfo.lastBreaker = 'none';
        this.leave();
      },
    });
  }

  /** Shows the loading screen again if the files for a match haven't loaded yet. */
  private leave(): void {
    const { state, later } = this.game;
    state.start(later.has(['play']) ? 'play' : 'load');
  }

  private showHelp(): void {
    const { projectInfo, sdk } = this.game;
    this.leaves = true;
    Object.assign(projectInfo, { tutorial: true, mode: 2 });
    this.leave();
    void sdk.trackScreen('SCREEN_HELP');
  }
}
