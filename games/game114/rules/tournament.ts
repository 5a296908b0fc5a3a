import { type Random, shuffled } from '../../../platform/random.ts';
import { goalsIn, isDecided, newSeries } from './series.ts';
import { TEAM_COUNT } from './teams.ts';

/** The result of a match. `sides` are the rows of both teams in the teams file. */
interface Result {
  sides: readonly [number, number];
  goals: readonly [number, number];
}

/** Eight groups of four teams, then a bracket of sixteen. */
export interface Tournament {
  groups: number[][];
  results: Result[];
  /** Teams by stage and place in the bracket: sixteen, eight, four, two, the winner. Later stages are missing. */
  stages: number[][];
}

export const MATCHES = 7;
export const GROUP_MATCHES = 3;

/** Who plays against whom in each round of a group, by place in the group. The first team meets the others in order. */
const ROUNDS = [
  [
    [0, 1],
    [2, 3],
  ],
  [
    [0, 2],
    [1, 3],
  ],
  [
    [0, 3],
    [1, 2],
  ],
] as const;

/** The player's team is the first of its group. */
export function newTournament(own: number, random: Random): Tournament {
  const others = shuffled(
    random,
    Array.from({ length: TEAM_COUNT }, (_, team) => team).filter((team) => team !== own),
  );
  const home = Math.floor(random() * 8);
  const groups = Array.from({ length: 8 }, (_, group) =>
    group === home ? [own, ...others.splice(0, 3)] : others.splice(0, 4),
  );
  return { groups, results: [], stages: [] };
}

/** Creates a tournament in which a team has won all matches before this one. */
export function tournamentAt(own: number, match: number, random: Random): Tournament {
  const cup = newTournament(own, random);
  for (let round = 0; round < match; round++) playRound(cup, own, round, [5, 3], random);
  return cup;
}

/** Removes the results of this match's round and of all later rounds. */
export function rewind(cup: Tournament, match: number): void {
  cup.results = cup.results.slice(0, 2 * cup.groups.length * match);
  cup.stages = cup.stages.slice(0, Math.max(0, match - GROUP_MATCHES + 1));
}

export const groupOf = ({ groups }: Tournament, team: number) => groups.findIndex((group) => group.includes(team));

/** All matches of a group, in order. Future matches have no goals yet. */
export function fixtures(
  cup: Tournament,
  group: number,
): { sides: [number, number]; goals?: readonly [number, number] }[] {
  const teams = cup.groups[group]!;
  return ROUNDS.flat().map(([a, b]) => {
    const sides: [number, number] = [teams[a]!, teams[b]!];
    const played = cup.results.find((one) => one.sides[0] === sides[0] && one.sides[1] === sides[1]);
    return { sides, goals: played?.goals };
  });
}

interface Standing {
  team: number;
  won: number;
  lost: number;
  scored: number;
  taken: number;
}

/** The table of a group, sorted by matches won, then by goals. */
export function standings(cup: Tournament, group: number): Standing[] {
  const teams = cup.groups[group]!;
  const table = teams.map((team) => {
    const row: Standing = { team, won: 0, lost: 0, scored: 0, taken: 0 };
    for (const { sides, goals } of cup.results) {
      const us = sides.indexOf(team);
      if (us < 0 || !sides.every((side) => teams.includes(side))) continue;
      const [scored, taken] = [goals[us]!, goals[1 - us]!];
      row.scored += scored;
      row.taken += taken;
      if (scored > taken) row.won++;
      else row.lost++;
    }
    return row;
  });
  const worth = ({ won, scored, taken }: Standing) => won * 10_000 + (scored - taken) * 100 + scored;
  return table.sort((a, b) => worth(b) - worth(a) || teams.indexOf(a.team) - teams.indexOf(b.team));
}

/** The next opponent of a team. Undefined if the team is out or has won the cup. */
export function opponentOf(cup: Tournament, own: number, match: number): number | undefined {
  if (match < GROUP_MATCHES) return cup.groups[groupOf(cup, own)]?.[match + 1];
  const stage = cup.stages[match - GROUP_MATCHES] ?? [];
  const slot = stage.indexOf(own);
  return slot < 0 ? undefined : stage[slot ^ 1];
}

/**
 * After this many penalties of each team, the first team wins. Otherwise a match could go on forever if a script of the
 * page has replaced the random numbers by a constant.
 */
const MOST = 20;

/** Plays a match between two teams without the player. */
function simulated(a: number, b: number, random: Random): Result {
  const series = newSeries();
  while (!isDecided(series)) {
    const next = series.ours.length > series.theirs.length ? series.theirs : series.ours;
    next.push(next.length < MOST ? random() < 0.74 : next === series.ours);
  }
  return { sides: [a, b], goals: [goalsIn(series.ours), goalsIn(series.theirs)] };
}

/** Stores the result of the player's match, and plays all other matches of the round. */
export function playRound(
  cup: Tournament,
  own: number,
  match: number,
  goals: readonly [number, number],
  random: Random,
): void {
  const meets = (a: number, b: number): Result => {
    if (a === own) return { sides: [a, b], goals };
    if (b === own) return { sides: [a, b], goals: [goals[1], goals[0]] };
    return simulated(a, b, random);
  };
  if (match < GROUP_MATCHES) {
    for (const group of cup.groups) for (const [a, b] of ROUNDS[match]!) cup.results.push(meets(group[a]!, group[b]!));
    if (match === GROUP_MATCHES - 1) cup.stages = [sixteen(cup, own)];
    return;
  }
  const stage = cup.stages[match - GROUP_MATCHES]!;
  const winners: number[] = [];
  for (let slot = 0; slot < stage.length; slot += 2) {
    const { sides, goals: won } = meets(stage[slot]!, stage[slot + 1]!);
    winners.push(sides[won[0] > won[1] ? 0 : 1]);
  }
  cup.stages = [...cup.stages.slice(0, match - GROUP_MATCHES + 1), winners];
}

/** Each group winner meets the second of a neighbouring group. Teams of one group can only meet again in the final. */
function sixteen(cup: Tournament, own: number): number[] {
  const place = (group: number, rank: number) => standings(cup, group)[rank]!.team;
  const half = (rank: number) => [0, 2, 4, 6].flatMap((group) => [place(group + rank, 0), place(group + 1 - rank, 1)]);
  const slots = [...half(0), ...half(1)];
  // Move the player's team to the first place. Teams that play against each other stay neighbours.
  const first = Math.max(0, slots.indexOf(own));
  return slots.map((_, slot) => slots[slot ^ first]!);
}
