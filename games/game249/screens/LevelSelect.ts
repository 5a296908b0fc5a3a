import type { Main, Screen } from '../root/Main.ts';
import type { LeagueLine } from '../rules/FootyLeague.ts';
import { fixString } from '../rules/maths.ts';
import { DText } from '../sprites/DText.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';
import { ClubPick } from './ClubPick.ts';
import { ShrinkingButton } from './ShrinkingButton.ts';

const MIDDLE = 400;
const TABLE = { left: MIDDLE - 95, top: 90, line: 13 };
/** The x of the two clubs beside the table. */
const PODIUMS = [150, 650];
const NAME_LENGTH = 14;
/** The whole visible button can be pressed. */
const START_RADIUS = 46;
const BACK_RADIUS = 100;

/** All screens between the title and a match: the choice of a club, the league table, and the end of a season. */
export class LevelSelect implements Screen {
  readonly needs = ['menu'];
  private readonly heading: DText;
  private readonly startBut = new ShrinkingButton(MIDDLE, 420, 'playBut', START_RADIUS);
  private readonly backBut: TO_Object;
  private readonly pick: ClubPick | null = null;
  /** Whether the season is over. */
  private readonly FOR_SUBMIT: boolean = false;
  /** The clubs shown beside the table, by player. */
  private readonly shown: number[] = [];

  constructor(private readonly main: Main) {
    const { displayWorld: world, myLeague } = main;
    const add = (x: number, y: number, off: number, picture: string, scaleY = 1) =>
      world.add(new TO_Object(x, y, off, off, getBase(picture), 0, 0, 1, scaleY));
    add(0, 0, 1, 'levSelectBg');
    add(0, 150, 1, 'levSelectBg2', 3);
    add(0, 500, 1, 'levSelectBg', -1);
    this.backBut = add(40, 40, 27, 'backBut');
    this.startBut.ACTIVE = false;
    this.heading = new DText(world, new TO_Object(MIDDLE, 15, 0, 0, getBase('blank'), 0, 10, 2, 2));
    if (main.TWO_PLAYER || !myLeague.teamChosen) {
      this.pick = new ClubPick(main, (isComplete) => this.picked(isComplete));
      this.heading.getText(this.pick.heading);
    } else {
      myLeague.catchUp();
      main.player0 = myLeague.myTeam - 1;
      this.FOR_SUBMIT = !myLeague.okToGo();
      if (!this.FOR_SUBMIT) myLeague.findNextOpponent();
      this.addLeagueGfk();
      this.heading.getText(
        this.FOR_SUBMIT
          ? `SEASON END : YOU CAME IN AT ${myLeague.leaguePos + 1}\nFinal Score = ${myLeague.finalScore}`
          : this.nextMatch(),
      );
    }
    world.add(this.startBut);
  }

  everyFrame(): void {
    const { main, startBut } = this;
    const { displayWorld: world, press } = main;
    world.update1();
    if (startBut.SHRINK_BUT) {
      if (startBut.shrink()) this.startGame();
    } else {
      if (startBut.ACTIVE) startBut.grow(1);
      if (startBut.isPressed(press)) {
        press.use();
        startBut.SHRINK_BUT = true;
        main.playSound('sndClick');
      }
      // Check the clubs first: a press on a club near the back button counts for the club.
      this.pick?.update();
      if (press.hits(this.backBut, BACK_RADIUS)) {
        press.use();
        main.playSound('sndClick');
        this.backToTitle();
      }
    }
    world.update2();
    world.update3();
  }

  /** Date and clubs of the next match. The left player's club comes first, although the calendar may name it second. */
  private nextMatch(): string {
    const { myLeague } = this.main;
    const [date] = myLeague.yourNextMatchText.split('\n');
    return `${date}\n${myLeague.getTeamName(1)} vs ${myLeague.getTeamName(0)}`;
  }

  private picked(isComplete: boolean): void {
    if (isComplete) {
      this.heading.deleteLets();
      this.startBut.ACTIVE = true;
    } else this.startGame();
  }

  private addLeagueGfk(): void {
    const { displayWorld: world, myLeague } = this.main;
    const { left, top, line } = TABLE;
    world.add(new TO_Object(left, top, 0, 0, getBase('levSelTable')));
    const table = myLeague.drawLeague();
    world.add(new TO_Object(left - 1, top + 6 + line * myLeague.leaguePos, 0, 0, getBase('leagueGlow')));
    const text = new DText(world, new TO_Object(MIDDLE, top + 5, 0, 0, getBase('blank'), 0, 10));
    text.draw(`${''.padEnd(NAME_LENGTH)}PL WO PT `, 0, -line + 1);
    table.forEach(({ name, played, won, points }, row) => {
      const numbers = [played, won, points].map((number) => `${fixString(number)} `);
      text.draw(name.padEnd(NAME_LENGTH) + numbers.join(''), 0, line * row);
    });
    this.startBut.ACTIVE = true;
    if (this.FOR_SUBMIT) this.addWinners(table.map(({ myId }) => myId));
    else for (const player of [0, 1]) this.addClub(this.main.clubOf(player), player);
    this.addStandings(table);
  }

  /** Shows the player's club, the best of the other clubs, and the cup beside the champion. */
  private addWinners(clubs: readonly number[]): void {
    const { displayWorld: world, player0 } = this.main;
    this.addClub(clubs.find((club) => club !== player0)!, 0);
    this.addClub(player0, 1);
    const x = clubs[0] === player0 ? 736 : 64;
    world.add(new TO_Object(x, 206, 45, 55, getBase('cup')));
  }

  /** Shows a club beside the table, on the side where it plays. */
  private addClub(club: number, player: number): void {
    const { displayWorld: world, myLeague } = this.main;
    const x = PODIUMS[player]!;
    this.shown[player] = club;
    world.add(new TO_Object(x, 262, 32, 11, getBase('podiumSheet') + club, 0, 0, 2.4, 2.4));
    world.add(new TO_Object(x, 210, 25, 25, getBase('teamBodySheet') + club, 0, 0, player === 0 ? -2.6 : 2.6, 2.6));
    const name = new DText(world, new TO_Object(x, 296, 0, 0, getBase('blank'), 0, 10, 2, 2));
    name.getText(myLeague.teamList[club]![0]);
  }

  /** Shows place and points of both clubs in large letters, because the table is tiny on a phone. */
  private addStandings(table: readonly LeagueLine[]): void {
    const { displayWorld: world } = this.main;
    this.shown.forEach((club, player) => {
      const place = table.findIndex(({ myId }) => myId === club);
      const text = new DText(world, new TO_Object(PODIUMS[player]!, 326, 0, 0, getBase('blank'), 0, 10, 2, 2));
      text.getText(`No ${place + 1}  ${table[place]!.points} PTS`);
    });
  }

  private startGame(): void {
    this.main.clearScreen();
    if (this.FOR_SUBMIT) this.closeSeason();
    else this.goOn();
  }

  private closeSeason(): void {
    const { myLeague } = this.main;
    myLeague.startNewLeague();
    myLeague.SAVED_GAME = false;
    this.main.addTitleScreen();
  }

  private goOn(): void {
    const { main } = this;
    const { sdk } = main;
    void sdk.trackEvent('EVENT_LEVELSTART', { levelName: `Level${main.level}` });
    void sdk.trackScreen('SCREEN_LEVEL');
    main.gameTime = main.masterGameTime;
    main.player0Score = main.player1Score = 0;
    const isReady = main.TWO_PLAYER ? main.PLAYER_TWO_CHOSEN : !this.pick;
    if (isReady) main.startGame();
    else main.addLevelSelect();
  }

  private backToTitle(): void {
    this.main.clearScreen();
    this.main.addTitleScreen();
  }
}
