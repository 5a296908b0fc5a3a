import { Table } from '../../kits/event-sheet/documents/table.ts';
import type { Services } from '../../kits/event-sheet/services.ts';
import type { Ball } from './match/things.ts';
import type { PuppetThing } from './puppet/puppet-thing.ts';
import type { Globals } from './rules/globals.ts';
import type { Run } from './rules/run.ts';
import { teamsTable } from './rules/teams.ts';

export type LayoutName = 'loader' | 'menu' | 'teams' | 'groups' | 'versus' | 'game' | 'finals' | 'gameOver';

/** The national sides as the teams file of the player's language has them. */
export class Teams {
  private table = teamsTable('en');

  /** A text of another form changes nothing. */
  load(text: string | null): void {
    const table = new Table();
    if (text && table.load(text) && table.width === this.table.width) this.table = table;
  }

  nameOf = (team: number) => String(this.table.at(team, 0) || '');
  codeOf = (team: number) => String(this.table.at(team, 1) || '');
}

/** What the screens of the tournament show, in the engine's arrays. */
export const newArrays = () => ({
  /** The matches of the player's group: a side, its goals, those of the other one, and that side; −1 for none yet. */
  versus6x4: new Table(6, 4),
  /** The player's matches: his side and the one that it meets. */
  versus7x2: new Table(7, 2),
  /** Who stands in the places of the bracket's later stages; −1 while nobody does. */
  bracket8: new Table(8),
  bracket4: new Table(4),
  bracket2: new Table(2),
});

/** What all screens share. */
export interface World extends Pick<Services, 'sound' | 'random' | 'exit' | 'qorvela' | 'loaded'> {
  globals: Globals;
  run: Run;
  teams: Teams;
  arrays: ReturnType<typeof newArrays>;
  /** The text for a key, in the player's language. The host hears of it: ask once a screen. */
  say(key: string): string;
  /** Dresses the striker of the match as that side's players are. */
  strikerView(team: number): void;
  /** Of the last match, as the page finds them. */
  ball?: Ball;
  keeper?: PuppetThing;
  striker?: PuppetThing;
  go(name: LayoutName): void;
}

/** Music everywhere; in a match it makes way for the stands. */
export function playAround({ sound }: World, isMatch = false): void {
  sound.setVolume('music', isMatch ? -9 : 0);
  sound.setVolume('crowd', 0);
  if (!sound.isPlaying('music')) sound.play('musicbg', { loop: true, tag: 'music' });
  if (!isMatch) sound.stop('crowd');
  else if (!sound.isPlaying('crowd')) sound.play('crowd', { loop: true, tag: 'crowd' });
}
