import { goalsIn, isWon, newSeries } from './rules/series.ts';
import {
  fixtures,
  GROUP_MATCHES,
  groupOf,
  MATCHES,
  newTournament,
  opponentOf,
  playRound,
  rewind,
  tournamentAt,
} from './rules/tournament.ts';
import { SCREENS } from './screens/screen-numbers.ts';
import type { LayoutName, World } from './world.ts';

// The way through the tournament, and the events that are reported to the host.

/** The host's numbers for the reasons of a lost match. */
const QUIT = 3;
const BEATEN = 1;

export function beginTournament(world: World): void {
  const { globals, run, random } = world;
  run.begin(newTournament(globals.selectedTeam, random));
}

const isRound = (match: number) => Number.isInteger(match) && match >= 0 && match < MATCHES;

/**
 * Returns the tournament as it was before the current match. Creates a new one if a script has selected another team or
 * a later match.
 */
export function cupOf(world: World) {
  const { globals, run, random } = world;
  const { selectedTeam: own, match } = globals;
  const { cup } = run;
  const fits = cup?.groups.some(([first]) => first === own);
  const isThere = run.isOver || !isRound(match) || (cup && opponentOf(cup, own, match) !== undefined);
  if (!cup || !fits || !isThere) {
    run.cup = tournamentAt(own, isRound(match) ? match : 0, random);
    run.series = newSeries();
    run.isOver = false;
  } else if (isRound(match)) rewind(cup, match);
  return run.cup!;
}

/** Finds the opponent, and fills the arrays with all known teams and goals. */
export function prepareMatch(world: World): void {
  const { globals, arrays } = world;
  const cup = cupOf(world);
  const { selectedTeam: own, match } = globals;
  globals.opponent = opponentOf(cup, own, match) ?? globals.opponent;
  fixtures(cup, groupOf(cup, own)).forEach(({ sides: [a, b], goals = [-1, -1] }, row) => {
    [a, goals[0], goals[1], b].forEach((value, column) => {
      arrays.versus6x4.set(value, row, column);
    });
  });
  for (let row = 0; row < MATCHES; row++) {
    arrays.versus7x2.set(own, row, 0);
    arrays.versus7x2.set(opponentOf(cup, own, row) ?? -1, row, 1);
  }
  [arrays.bracket8, arrays.bracket4, arrays.bracket2].forEach((array, stage) => {
    for (let slot = 0; slot < array.width; slot++) array.set(cup.stages[stage + 1]?.[slot] ?? -1, slot);
  });
}

const levelName = ({ globals }: World) => String(globals.match + 1);

export function startMatch(world: World): void {
  const { globals, run } = world;
  // If a script of the page opens a match after the end of a tournament, a new tournament begins.
  if (run.isOver) {
    run.cup = undefined;
    globals.match %= MATCHES;
  }
  prepareMatch(world);
  world.qorvela.trackScreen(SCREENS.match, `Match ${levelName(world)}`);
  world.qorvela.trackEventLevelStart(levelName(world));
}

/** Reports that the player has left an unfinished match. Its score stays stored. */
export const leaveMatch = (world: World) => world.qorvela.trackEventLevelFail(levelName(world), QUIT);

/** Stores the result, and plays the other matches of the round. */
export function finishMatch(world: World): void {
  const { globals, run, random } = world;
  const { series } = run;
  const cup = cupOf(world);
  run.series = series;
  const { selectedTeam: own, match } = globals;
  if (isRound(match)) playRound(cup, own, match, [goalsIn(series.ours), goalsIn(series.theirs)], random);
  if (!isRound(match + 1) || opponentOf(cup, own, match + 1) === undefined) run.end();
  else run.keep(match + 1, newSeries());
}

/**
 * Ends the match, and returns the name of the next screen. The host is told the result only now, because it may show an
 * advert, which would cover the celebration.
 */
export function goOn(world: World): LayoutName {
  const { globals, run, qorvela } = world;
  if (isWon(run.series)) qorvela.trackEventLevelSuccess(levelName(world));
  else qorvela.trackEventLevelFail(levelName(world), BEATEN);
  globals.match += 1;
  run.series = newSeries();
  if (globals.match <= GROUP_MATCHES) return 'groups';
  return run.isOver ? 'gameOver' : 'finals';
}

/** Whether the player has won the cup. */
export const isChampion = ({ globals, run }: World) => run.cup?.stages[4]?.[0] === globals.selectedTeam;
