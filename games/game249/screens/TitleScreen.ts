import type { Main, Screen } from '../root/Main.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';
import { ShrinkingButton } from './ShrinkingButton.ts';

const RADIUS = 70;
const OUT_OF_REACH = 1000;
/**
 * Scale of the button for a new league if a season is saved. It is smaller, because a new league would replace that
 * season.
 */
const SECOND = 0.75;
const MORE_GAMES = { x: 60, y: 400, scale: 0.25, radius: 100 };

export class TitleScreen implements Screen {
  private readonly logo: TO_Object;
  private readonly league = new ShrinkingButton(400, 235, 'titleStartBut', RADIUS);
  private readonly twoPlayers: TO_Object;
  private readonly continued: TO_Object | null;
  private readonly soundSwitch: TO_Object;
  /** The middle of the more-games picture. It is active while the picture can be pressed. */
  private readonly moreGames = new TO_Object(MORE_GAMES.x + 50, MORE_GAMES.y + 50, 0, 0, getBase('blank'));
  private takeMoreGamesAway: (() => void) | null = null;
  private isLeft = false;

  constructor(private readonly main: Main) {
    const { displayWorld: world, myLeague } = main;
    const add = (x: number, y: number, offX: number, offY: number, picture: string, scale = 1) =>
      world.add(new TO_Object(x, y, offX, offY, getBase(picture), 0, 0, scale, scale));
    main.playSound('sndMusicLoop');
    add(0, 0, 1, 1, 'tileBg');
    this.logo = add(400, 0, 214, 99, 'titleLogo');
    world.add(this.league);
    this.twoPlayers = add(main.IS_DESKTOP ? 400 : 400 - OUT_OF_REACH, 340, 48, 48, 'titleStart2But');
    this.continued = myLeague.SAVED_GAME ? add(400, 440, 48, 48, 'playBut') : null;
    this.soundSwitch = add(760, 40, 40, 40, 'butSound', 0.75);
    this.moreGames.ACTIVE = false;
  }

  /** Shows the more-games button, if the host has a picture for it. */
  addLogo(): void {
    const { services, sdk } = this.main;
    const address = sdk.moreGamesImage(true);
    if (!address) return;
    const { x, y, scale } = MORE_GAMES;
    void services.showPicture(address, x, y, scale).then((takeAway) => {
      if (!takeAway) return;
      if (this.isLeft) {
        takeAway();
        return;
      }
      this.takeMoreGamesAway = takeAway;
      this.moreGames.ACTIVE = true;
      void sdk.trackScreen('SCREEN_HOME');
    });
  }

  everyFrame(): void {
    const { displayWorld: world } = this.main;
    world.update1();
    this.logo.position.y += (109 - this.logo.position.y) / 10;
    this.checkButs();
    this.soundSwitch.animFrame = this.main.SOUND_ON ? 0 : 1;
    world.update2();
    world.update3();
  }

  leave(): void {
    this.isLeft = true;
    this.takeMoreGamesAway?.();
    this.main.stopSound('sndMusicLoop');
  }

  flipSound(toggle: boolean): void {
    const { main } = this;
    if (toggle) main.SOUND_ON = !main.SOUND_ON;
    const volume = main.SOUND_ON ? 1 : 0;
    void main.sdk.trackEvent('EVENT_VOLUMECHANGE', { bgmVolume: volume, sfxVolume: volume });
  }

  /** If a press is close to several buttons, the first one that is checked here counts. */
  private checkButs(): void {
    const { main, league, continued } = this;
    const { press } = main;
    if (press.hits(this.soundSwitch, RADIUS)) {
      press.use();
      this.flipSound(true);
    }
    if (league.SHRINK_BUT) {
      if (league.shrink()) this.startGame(false);
      return;
    }
    const size = continued ? SECOND : 1;
    league.grow(league.testProx(press.x, press.y, RADIUS) ? size + 0.3 : size);
    if (league.isPressed(press)) {
      this.choose(false);
      league.SHRINK_BUT = true;
      return;
    }
    league.scale(league.myScaleX + (size - league.myScaleX) / 10);
    if (press.hits(this.twoPlayers, RADIUS)) {
      this.choose(true);
      this.startGame(false);
    } else if (continued && press.hits(continued, RADIUS)) {
      this.choose(false);
      this.startGame(true);
    } else if (press.hits(this.moreGames, MORE_GAMES.radius)) {
      press.use();
      this.moreGames.ACTIVE = false;
      main.sdk.moreGames();
    }
  }

  private choose(twoPlayers: boolean): void {
    const { main } = this;
    main.press.use();
    main.playSound('sndClick');
    main.TWO_PLAYER = twoPlayers;
    main.PLAYER_ONE_CHOSEN = main.PLAYER_TWO_CHOSEN = false;
  }

  private startGame(continueSeason: boolean): void {
    const { main, continued } = this;
    const { myLeague } = main;
    main.clearScreen();
    const isNew = !continueSeason && !main.TWO_PLAYER;
    // If the title showed no saved season, the player may have begun one in another window. Then continue that one.
    if (isNew && (continued || !myLeague.findSeason())) myLeague.startNewLeague();
    main.addLevelSelect();
  }
}
