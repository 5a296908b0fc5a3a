import {
  archery,
  breeze,
  type Channels,
  crowd,
  effect,
  gameSounds,
  type HeardAt,
  jingles,
  spriteOf,
  turned,
  ui,
} from '../../../art/sound/index.ts';

/** A take's start and length in the file, in milliseconds, and its sound. */
type Take = readonly [from: number, length: number, heard: () => Promise<Channels>];

/** Several takes of a sound, with names that end in a number from 0. The game picks one of them. */
const numbered = (name: string, takes: readonly Take[]): Record<string, HeardAt> =>
  Object.fromEntries(takes.map((take, i) => [`${name}${i}`, take]));

/** The fanfare, with cheering spectators. */
const victory = async () =>
  spriteOf(
    [
      { at: 0, length: 3.5, clip: await effect(jingles.win) },
      { at: 1.4, length: 5, clip: turned(await effect(crowd.hall5), -3) },
    ],
    6.4,
  );

/** The sound of the string, and then of the arrow in flight. */
const shot = (string: number, flight: number) => async () =>
  spriteOf(
    [
      { at: 0, length: 0.9, clip: await effect(archery.release, string) },
      { at: 0.05, length: 0.9, clip: turned(await effect(archery.flight, flight), -2) },
    ],
    0.95,
  );

/** A quieter version of a sound, because losing is quieter than winning. */
const soft = (sound: typeof ui.click) => async () => turned(await effect(sound), -5);

const one =
  (sound: typeof ui.click, take = 1) =>
  () =>
    effect(sound, take);

export default gameSounds({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: {
    gameStart: [0, 800, jingles.begin],
    winGame: [5000, 6500, victory],
    ...numbered('cheer', [
      [22500, 3500, one(crowd.hall1)],
      [26500, 4500, one(crowd.hall2)],
      [1000, 3500, one(crowd.hall3)],
      [17500, 5000, one(crowd.hall4)],
      [12000, 5000, one(crowd.hall5)],
    ]),
    bow: [31500, 1000, archery.draw],
    silence: [33000, 200],
    crowdSad: [34000, 3500, soft(crowd.oohHall)],
    gameFail: [38000, 1500, soft(jingles.beaten)],
    gameSuccess: [40000, 1200, ui.unlock],
    ...numbered('score', [
      [41500, 1500, one(ui.star1)],
      [43500, 2000, one(ui.star2)],
      [46000, 1500, one(ui.star3)],
      [48500, 2000, one(ui.point)],
      [51500, 1200, one(ui.ding)],
    ]),
    ...numbered('shoot', [
      [53500, 1000, shot(1, 1)],
      [55000, 1000, shot(2, 2)],
      [56500, 1000, shot(3, 1)],
      [58000, 1000, shot(1, 2)],
      [59500, 1000, shot(2, 1)],
    ]),
    landGround: [61000, 1300, one(archery.ground)],
    ...numbered('landTarget', [
      [62500, 1700, one(archery.target, 1)],
      [64500, 1500, one(archery.target, 2)],
      [66500, 1500, one(archery.target, 3)],
    ]),
    ...numbered('pop', [
      [68500, 600, one(archery.balloon, 1)],
      [69500, 600, one(archery.balloon, 2)],
    ]),
    click: [70500, 500, ui.click],
  },
  loops: { music: [breeze, 0.5] },
});
