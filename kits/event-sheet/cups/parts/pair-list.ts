import { Sine } from '../../behaviours/sine.ts';
import { teamName } from '../cup.ts';
import { numberAt } from '../rules/state.ts';
import type { CupScreen } from './cup-screen.ts';

interface PairList {
  /** The text between the two teams of a pair. */
  between(pair: number): string;
  /** Whether the team in this row is out. Its row is then paler. */
  isOut?(row: number): boolean;
}

const TOP = 69;
const LINE = 24;
/**
 * Width in units that an upright window shows: all team names and the newspaper. Only the faded ends of the rows are
 * cut off.
 */
export const PAIRS_WIDE = 500;

/** The pairs of a knockout round in `competitionArray`, one below the other. */
export function pairList(screen: CupScreen, { between, isOut }: PairList): void {
  const { cup } = screen;
  const { competitionArray: teams, myTeamID } = cup.state;
  const markers = screen.layer('allPairs');
  const texts = screen.layer('teamButtonsLYR');
  screen.enlarge(PAIRS_WIDE, markers, texts);
  for (let row = 0; row < teams.width; row++) {
    const side = row % 2;
    const team = numberAt(teams, row);
    const y = TOP + LINE * Math.floor(row / 2);
    const isMine = team === myTeamID;
    const marker = markers.picture('pairMarker', side ? 579 : 219, y, 308, 28, { frame: isMine ? 1 : 0 });
    marker.mirrored = side === 1;
    if (isMine) {
      marker.opacity = 75;
      marker.does(new Sine(marker, 'opacity', { period: 1, magnitude: 25, triangle: true }));
    }
    const shirt = screen.shirt(markers, () => team, side ? 446 : 352, y, 20, { group: 'all_pairs', index: row });
    const name = screen.write(texts, 'bigtext', side ? 462 : 336, y, () => teamName(cup, team), {
      align: side ? 'left' : 'right',
      scale: 0.66,
      most: 200,
    });
    if (isOut?.(row)) for (const thing of [marker, shirt, name]) thing.opacity = 45;
    if (side) continue;
    markers.picture('scorebox', 400, y, 60, 28);
    const text = between(row / 2);
    screen.write(texts, 'headline', 400, y, () => text, { scale: 0.72 });
  }
}
