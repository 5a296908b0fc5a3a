// Every sound of the collection by name. The strength of a thing is a sound of its own, never volume alone.
import type { Chance } from '../base/chance.ts';
import * as airhockey from './effects/airhockey.ts';
import * as archery from './effects/archery.ts';
import * as baseball from './effects/baseball.ts';
import * as basketball from './effects/basketball.ts';
import * as billiards from './effects/billiards.ts';
import * as board from './effects/board.ts';
import * as bowling from './effects/bowling.ts';
import * as crowd from './effects/crowd.ts';
import * as football from './effects/football.ts';
import * as ui from './effects/interface.ts';
import { meadow } from './effects/places.ts';
import * as shooting from './effects/shooting.ts';
import * as signals from './effects/signals.ts';
import * as tabletennis from './effects/tabletennis.ts';
import { gearChange, tyreLoop } from './engines/driving.ts';
import { ENGINES, type Engine, engineLoop } from './engines/engine.ts';
import type { Loudness } from './mix.ts';
import * as jingles from './music/jingles.ts';
import type { Channels, Samples } from './synth/time.ts';

type Made = Samples | Channels | Promise<Channels>;
export interface Effect {
  make: (r: Chance) => Made;
  loud: Loudness;
  /** Variants, equally loud, to be played in turn, so that nothing sounds like a machine gun. */
  takes: number;
}

const one = <Options>(
  make: (r: Chance, options?: Options) => Made,
  loud: Loudness = 'hit',
  takes = 1,
  options?: Options,
): Effect => ({ make: (r) => make(r, options), loud, takes });

export const FAMILIES = {
  football: {
    'kick-soft': one(football.kick, 'tap', 3, { power: 0.2 }),
    kick: one(football.kick, 'hit', 3, { power: 0.55 }),
    'kick-hard': one(football.kick, 'hero', 3, { power: 0.95 }),
    post: one(football.post, 'hit', 2),
    net: one(football.net, 'hit', 2),
    catch: one(baseball.gloveCatch, 'hit', 2),
    whistle: one(signals.whistle, 'signal', 2),
    'whistle-long': one(signals.whistle, 'signal', 1, { length: 0.95 }),
    'whistle-double': one(signals.whistleDouble, 'signal'),
  },
  basketball: {
    bounce: one(basketball.bounce, 'hit', 4),
    'bounce-soft': one(basketball.bounce, 'tap', 2, { power: 0.2 }),
    rim: one(basketball.rim, 'hit', 3),
    board: one(basketball.board, 'hit', 2),
    swish: one(basketball.swish, 'hit', 2),
    toss: one(basketball.toss, 'tap'),
    basket: one(basketball.basket),
    ignite: one(basketball.ignite, 'signal'),
    buzzer: one(signals.buzzer, 'signal'),
  },
  tabletennis: {
    table: one(tabletennis.pingTable, 'tap', 6),
    bat: one(tabletennis.pingBat, 'tap', 6),
    smash: one(tabletennis.pingBat, 'hit', 2, { power: 1 }),
    net: one(tabletennis.pingNet, 'tap'),
  },
  baseball: {
    bat: one(baseball.batCrack, 'hero', 3),
    glove: one(baseball.gloveCatch, 'hit', 2, { power: 0.9 }),
  },
  billiards: {
    'click-1': one(billiards.billiard, -30, 2, { power: 0.1 }),
    'click-2': one(billiards.billiard, -26, 2, { power: 0.4 }),
    'click-3': one(billiards.billiard, -23, 2, { power: 0.7 }),
    'click-4': one(billiards.billiard, -20, 3, { power: 1 }),
    cushion: one(billiards.cushion, 'tap', 3),
    pocket: one(billiards.pocket, 'hit', 2),
  },
  airhockey: {
    paddle: one(airhockey.paddle, 'hit', 4),
    wall: one(airhockey.rail, 'hit', 4),
    goal: one(billiards.pocket),
  },
  bowling: {
    'pins-1': one(bowling.pins, 'hit', 2, { count: 1 }),
    'pins-4': one(bowling.pins, 'hit', 2, { count: 4 }),
    strike: one(bowling.pins, 'hero', 2, { count: 10 }),
  },
  archery: { release: one(archery.bow, 'hit', 3), target: one(archery.target, 'hit', 3) },
  shooting: {
    shot: one(shooting.shotgun, 'hero', 2),
    clay: one(shooting.clay, 'hit', 3),
    firework: one(shooting.firework, 'signal'),
  },
  board: {
    dice: one(board.dice, 'hit', 3),
    die: one(board.dice, 'hit', 2, { count: 1 }),
    checker: one(board.checker, 'tap', 3),
    chess: one(board.chess, 'tap', 3),
  },
  interface: {
    click: one(ui.click, 'ui'),
    back: one(ui.back, 'ui'),
    on: one(ui.toggle, 'ui'),
    off: one(ui.toggle, 'ui', 1, { on: false }),
    refuse: one(ui.refuse, 'ui'),
    coin: one(ui.coin, 'tap', 3),
    unlock: one(ui.unlock, 'signal'),
    'star-1': one(ui.star, 'signal', 1, { place: 1 }),
    'star-2': one(ui.star, 'signal', 1, { place: 2 }),
    'star-3': one(ui.star, 'signal', 1, { place: 3 }),
    beep: one(ui.beep, 'tap'),
    go: one(ui.beep, 'signal', 1, { go: true }),
    'life-lost': one(ui.lifeLost, 'signal'),
    point: one(ui.point, 'signal'),
    'point-lost': one(ui.point, 'signal', 1, { mine: false }),
  },
  crowd: {
    goal: one(crowd.goal, 'crowd'),
    ooh: one(crowd.ooh, 'crowd'),
    applause: one(crowd.applause, 'crowd'),
    // A sports hall, from polite to beside itself.
    'hall-1': one(crowd.cheer, -20, 1, { length: 2, joy: 0 }),
    'hall-2': one(crowd.cheer, -18, 1, { length: 3, joy: 0.25 }),
    'hall-3': one(crowd.cheer, -17, 1, { length: 2.2, joy: 0.5 }),
    'hall-4': one(crowd.cheer, -16, 1, { length: 3.1, joy: 0.75 }),
    'hall-5': one(crowd.cheer, 'crowd', 1, { length: 3.6, joy: 1 }),
  },
  jingles: {
    win: one(jingles.win, 'jingle'),
    lose: one(jingles.lose, 'jingle'),
    begin: one(jingles.begin, 'signal'),
    beaten: one(jingles.beaten, 'signal'),
    record: one(jingles.record, 'jingle'),
  },
  driving: { gear: one(gearChange, 'tap', 2), 'gear-plain': one(gearChange, 'tap', 1, { turbo: false }) },
} satisfies Record<string, Record<string, Effect>>;
export type Family = keyof typeof FAMILIES;

interface Loop {
  make: (r: Chance) => Samples | Channels;
  loud: Loudness;
}
const LOADS = [0.25, 0.6, 0.8, 1];
const engineLoops = Object.entries(ENGINES).flatMap(([name, { rpm }]) =>
  rpm.map((speed, i): [string, Loop] => [
    `${name}-${i}`,
    { make: () => engineLoop(name as Engine, speed, LOADS[i]), loud: 'engine' },
  ]),
);
/** Backgrounds, and engines as `NAME-0` idle to `NAME-3` top. */
export const LOOPS: Record<string, Loop> = {
  'crowd-murmur': { make: crowd.murmur, loud: 'bed' },
  'hall-murmur': { make: (r) => crowd.murmur(r, { people: 60, room: 'hall' }), loud: 'bed' },
  meadow: { make: meadow, loud: 'bed' },
  'bowling-roll': { make: bowling.rollLoop, loud: 'engine' },
  'tyre-squeal': { make: tyreLoop, loud: 'engine' },
  ...Object.fromEntries(engineLoops),
};
export const SONGS = {
  sunny: () => import('./music/songs/sunny.ts'),
  neon: () => import('./music/songs/neon.ts'),
  calm: () => import('./music/songs/calm.ts'),
  race: () => import('./music/songs/race.ts'),
  street: () => import('./music/songs/street.ts'),
};
export type SongName = keyof typeof SONGS;
