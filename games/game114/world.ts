import { Table } from '../../kits/event-sheet/documents/table.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Ball } from './match/things.ts';
import type { PuppetThing } from './puppet/puppet-thing.ts';
import type { Globals } from './rules/globals.ts';
import type { Run } from './rules/run.ts';
import { teamsTable } from './rules/teams.ts';

export type LayoutName = 'loader' | 'menu' | 'teams' | 'groups' | 'versus' | 'game' | 'finals' | 'gameOver';

/** The national teams, as in the teams file of the player's language. */
export class Teams {
  private table = teamsTable('en');

  /** A text with a wrong format changes nothing. */
  load(text: string | null): void {
    const table = new Table();
    if (text && table.load(text) && table.width === this.table.width) this.table = table;
  }

  nameOf = (team: number) => String(this.table.at(team, 0) || '');
  codeOf = (team: number) => String(this.table.at(team, 1) || '');
}

/** Data that the screens of the tournament show, in arrays that scripts of the page can read. */
export const newArrays = () => ({
  /**
   * The matches of the player's group. Each row has a team, its goals, the other team's goals, and the other team.
   * Goals are −1 before the match.
   */
  versus6x4: new Table(6, 4),
  /** The player's matches. Each row has the player's team and its opponent. */
  versus7x2: new Table(7, 2),
  /** Teams in the later stages of the bracket, by place. −1 if the team isn't known yet. */
  bracket8: new Table(8),
  bracket4: new Table(4),
  bracket2: new Table(2),
});

/** State and services that all screens share. */
export interface World extends Pick<Services, 'sound' | 'random' | 'exit' | 'qorvela' | 'loaded'> {
  globals: Globals;
  run: Run;
  teams: Teams;
  arrays: ReturnType<typeof newArrays>;
  /** The text for a key, in the player's language. Call it once per screen, because every call asks the host. */
  say(key: string): string;
  /** Gives the striker of the match the clothes of a team. */
  strikerView(team: number): void;
  /** Objects of the last match, for scripts of the page. */
  ball?: Ball;
  keeper?: PuppetThing;
  striker?: PuppetThing;
  go(name: LayoutName): void;
}

/** Plays the music. During a match it is quieter, so that the spectators can be heard. */
export function playAround({ sound }: World, isMatch = false): void {
  sound.setVolume('music', isMatch ? -9 : 0);
  sound.setVolume('crowd', 0);
  if (!sound.isPlaying('music')) sound.play('musicbg', { loop: true, tag: 'music' });
  if (!isMatch) sound.stop('crowd');
  else if (!sound.isPlaying('crowd')) sound.play('crowd', { loop: true, tag: 'crowd' });
}
