import type { Sound } from '../../../kits/event-sheet/services/sound.ts';
import { hitLevel } from '../../../platform/sound.ts';
import type { Side } from '../rules/court.ts';
import type { Event, Happening } from '../rules/match.ts';

const HARDEST = 700;
/** Sounds that are the same for both sides, with their volume. */
const PLAIN: Partial<Record<Event, readonly [name: string, volume: number]>> = {
  jump: ['jump', -10],
  dribble: ['dribble', 0],
  throw: ['ball_kick', 0],
  perfect: ['ball_kick', 0],
  slam: ['swoosh', 0],
  block: ['block', -4],
  catch: ['catch', -6],
  steal: ['swoosh', 0],
  clock: ['buzzer-classic', -6],
  'tip-off': ['start_whistle', -4],
  over: ['end_whistle', -4],
};
const HITS: Partial<Record<Event, string>> = { rim: 'post', board: 'board', floor: 'bounce' };

export function play(sound: Sound, { what, side, value = 0 }: Happening, mine: Side): void {
  const hit = HITS[what];
  if (hit) sound.play(hit, { volume: hitLevel(value, HARDEST) });
  const plain = PLAIN[what];
  if (plain) sound.play(plain[0], { volume: plain[1] });
  if (what === 'perfect' && side === mine) sound.play('ding-dong', { volume: -6 });
  if (what === 'missed grab' && side === mine) sound.play('dirty_tackle', { volume: -8 });
  if (what !== 'basket') return;
  sound.play('swish');
  sound.play(side === mine ? 'crowd_middle_goal' : 'small_aplause');
}
