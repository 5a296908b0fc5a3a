import { say, teamName } from '../../../kits/event-sheet/cups/cup.ts';
import type { CupScreen } from '../../../kits/event-sheet/cups/parts/cup-screen.ts';
import type { Written } from '../../../kits/event-sheet/cups/parts/lettering.ts';
import { TEAM } from '../../../kits/event-sheet/cups/rules/state.ts';
import type { HoopsCup } from '../world.ts';

/** A team's short name, in capitals. */
export const shortName = (cup: HoopsCup, team: number): string =>
  String(cup.state.teamsArray.at(team, TEAM.headline)).slice(0, cup.state.teamNameLength).toUpperCase() ||
  teamName(cup, team, 5);

/** The names and points of both teams, at the upper edge. */
export class ScoreBoard {
  private readonly points: Written[];
  private readonly shown = [0, 0];

  constructor(
    private readonly screen: CupScreen,
    cup: HoopsCup,
    teams: readonly [number, number],
    private readonly score: () => readonly [number, number],
  ) {
    const layer = screen.layer('Scoreboard', { parallax: 0 });
    layer.picture('scoreboard', 400, 36, 340, 66);
    this.points = teams.map((team, side) => {
      const out = side ? 1 : -1;
      layer.picture('teamlogo', 400 + out * 166, 34, 58, 58, { frame: team });
      screen.write(layer, 'bigtext', 400 + out * 96, 34, () => shortName(cup, team), { scale: 0.74, most: 70 });
      return screen.write(layer, 'bigtext', 400 + out * 31, 34, () => String(this.score()[side]), { scale: 1.05 });
    });
    screen.write(layer, 'bigtext', 400, 32, ':', { scale: 0.9 });
    const aim = screen.write(
      layer,
      'bigtext',
      400,
      76,
      () => say(cup, 'FIRST TO REACH $$, WINS').replace('$$', String(cup.hoops.pointsToWin)),
      {
        scale: 0.52,
      },
    );
    aim.opacity = 90;
    aim.follows(() => {
      layer.y = screen.seen.y;
    });
  }

  /** When points change, they are large for a moment. */
  step(): void {
    this.score().forEach((points, side) => {
      if (points === this.shown[side]) return;
      this.shown[side] = points;
      const text = this.points[side]!;
      text.zoom = 1.9;
      this.screen.time.to(text, { zoom: 1 }, 0.45);
    });
  }
}
