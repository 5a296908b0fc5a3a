import type { Main } from '../root/Main.ts';
import { CLUBS } from '../rules/clubs.ts';
import { DText } from '../sprites/DText.ts';
import { getBase } from '../sprites/frame-groups.ts';
import { TO_Object } from '../sprites/TO_Object.ts';

const COLUMNS = 10;
const WIDTH = 80;
const ROWS = [160, 300];
const RADIUS = 30;
/** The area around a head that belongs to its club, including the name. */
const CELL = { above: 45, below: 68 };
const SHOWN_LETTERS = 7;
const ENLARGED = 1.3;
/** Phones show the clubs small. So names and heads are as large as the space between their neighbours allows. */
const NAME_SCALE = 1.25;
const HEAD_SCALE = 1.25;

/** Shows the twenty clubs, and lets a player pick one: the player of a league, or each of two players in turn. */
export class ClubPick {
  readonly heading: string;
  private readonly clubs: readonly TO_Object[];
  private readonly podiums: TO_Object[] = [];
  private readonly glow: TO_Object;
  private teamChosen = -1;

  constructor(
    private readonly main: Main,
    /** Called when a player has picked a club. `isComplete` is false if the other player hasn't picked yet. */
    private readonly picked: (isComplete: boolean) => void,
  ) {
    const { displayWorld: world, sdk } = main;
    this.glow = world.add(new TO_Object(0, 0, 60, 60, getBase('podiumGlow')));
    this.glow.ACTIVE = false;
    this.clubs = CLUBS.map(([name], i) => {
      const [x, y] = [WIDTH * (0.5 + (i % COLUMNS)), ROWS[Math.floor(i / COLUMNS)]!];
      this.podiums.push(world.add(new TO_Object(x, y + 28, 32, 11, getBase('podiumSheet') + i)));
      const below = new TO_Object(x, y + 50, 0, 0, getBase('blank'), 0, 10, NAME_SCALE, NAME_SCALE);
      new DText(world, below).getText(name.slice(0, SHOWN_LETTERS));
      return world.add(new TO_Object(x, y, 25, 30, getBase('teamBodySheet') + i, 0, 5));
    });
    const [heading, title] = main.TWO_PLAYER
      ? main.PLAYER_ONE_CHOSEN
        ? ['CHOOSE PLAYER TWO', 'PLAYER2']
        : ['CHOOSE PLAYER ONE', 'PLAYER1']
      : ['PICK A TEAM', 'TEAM'];
    this.heading = heading!;
    void sdk.trackScreen('SCREEN_LEVELSELECT', title);
  }

  update(): void {
    const { main } = this;
    const { press } = main;
    const pressed = press.find((x, y) => this.clubAt(x, y));
    if (pressed >= 0) this.choose(pressed);
    const over = this.clubAt(press.x, press.y);
    const isOpen = this.teamChosen < 0;
    this.clubs.forEach((club, i) => {
      const isFirst = main.PLAYER_ONE_CHOSEN && i === main.player0;
      const scale = i === this.teamChosen || isFirst || (isOpen && i === over) ? ENLARGED : 1;
      club.scale(HEAD_SCALE * scale);
      this.podiums[i]!.scale(scale);
    });
    const chosen = this.clubs[this.teamChosen];
    this.glow.ACTIVE = chosen !== undefined;
    if (chosen) Object.assign(this.glow.position, chosen.position);
  }

  /** The club at a point: its head, the space around it, or its name. −1 if there is none. */
  private clubAt(x: number, y: number): number {
    const near = this.clubs.findIndex((club) => club.testProx(x, y, RADIUS));
    if (near >= 0) return near;
    return this.clubs.findIndex(
      ({ position }) =>
        Math.abs(x - position.x) < WIDTH / 2 && y > position.y - CELL.above && y < position.y + CELL.below,
    );
  }

  private choose(club: number): void {
    const { main } = this;
    main.press.use();
    const isSecond = main.TWO_PLAYER && main.PLAYER_ONE_CHOSEN;
    if (isSecond && (club === main.player0 || main.PLAYER_TWO_CHOSEN)) return;
    main.playSound('sndJump');
    const isFirstPick = this.teamChosen < 0;
    this.teamChosen = club;
    if (isSecond) {
      main.PLAYER_TWO_CHOSEN = true;
      main.player1 = club;
    } else main.player0 = club;
    if (main.TWO_PLAYER) main.PLAYER_ONE_CHOSEN = true;
    else {
      main.myLeague.myTeam = club + 1;
      main.myLeague.teamChosen = true;
    }
    if (isFirstPick) this.picked(!main.TWO_PLAYER || isSecond);
  }
}
