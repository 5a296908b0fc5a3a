import { type Random, shuffled } from '../../../platform/random.ts';
import { goalsIn, isDecided, newSeries } from './series.ts';
import { TEAM_COUNT } from './teams.ts';

/** A match between two sides, by their rows in the teams file. */
interface Result {
  sides: readonly [number, number];
  goals: readonly [number, number];
}

/** Eight groups of four, then a bracket of sixteen. */
export interface Tournament {
  groups: number[][];
  results: Result[];
  /** Sixteen, eight, four and two sides in their places, and the winner: as far as they are known. */
  stages: number[][];
}

export const MATCHES = 7;
export const GROUP_MATCHES = 3;

/** Who of a group meets whom: the first one its neighbours in turn. */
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

/** The player's side is the first of its group. */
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

/** One in which a side has won all matches before this one. */
export function tournamentAt(own: number, match: number, random: Random): Tournament {
  const cup = newTournament(own, random);
  for (let round = 0; round < match; round++) playRound(cup, own, round, [5, 3], random);
  return cup;
}

/** Takes back the results of this match's round and of all later ones. */
export function rewind(cup: Tournament, match: number): void {
  cup.results = cup.results.slice(0, 2 * cup.groups.length * match);
  cup.stages = cup.stages.slice(0, Math.max(0, match - GROUP_MATCHES + 1));
}

export const groupOf = ({ groups }: Tournament, team: number) => groups.findIndex((group) => group.includes(team));

/** All matches of a group in their order; those to come have no goals yet. */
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

/** The table of a group, the leader first: by matches won, then by goals. */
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

/** Whom a side meets next; undefined when it is out or has won. */
export function opponentOf(cup: Tournament, own: number, match: number): number | undefined {
  if (match < GROUP_MATCHES) return cup.groups[groupOf(cup, own)]?.[match + 1];
  const stage = cup.stages[match - GROUP_MATCHES] ?? [];
  const slot = stage.indexOf(own);
  return slot < 0 ? undefined : stage[slot ^ 1];
}

/** After this many kicks each the first side wins: a page may have put a chance in place that always says the same. */
const MOST = 20;

/** A match between two other sides. */
function simulated(a: number, b: number, random: Random): Result {
  const series = newSeries();
  while (!isDecided(series)) {
    const next = series.ours.length > series.theirs.length ? series.theirs : series.ours;
    next.push(next.length < MOST ? random() < 0.74 : next === series.ours);
  }
  return { sides: [a, b], goals: [goalsIn(series.ours), goalsIn(series.theirs)] };
}

/** Notes the player's match, and plays all others of the same round. */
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

/** Winners meet the second of a neighbouring group, who can only come again in the final. */
function sixteen(cup: Tournament, own: number): number[] {
  const place = (group: number, rank: number) => standings(cup, group)[rank]!.team;
  const half = (rank: number) => [0, 2, 4, 6].flatMap((group) => [place(group + rank, 0), place(group + 1 - rank, 1)]);
  const slots = [...half(0), ...half(1)];
  // The player's side begins in the first place; pairs stay pairs.
  const first = Math.max(0, slots.indexOf(own));
  return slots.map((_, slot) => slots[slot ^ first]!);
}
