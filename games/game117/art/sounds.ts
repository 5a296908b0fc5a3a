import {
  arcade,
  type Channels,
  driving,
  effect,
  gameSounds,
  jingles,
  motor,
  race,
  spriteOf,
  turned,
  ui,
} from '../../../art/sound/index.ts';
import { wind } from './parts/wind.ts';

type Sound = Parameters<typeof effect>[0];

/** Mixes several sounds. Each has its take, a change of volume in decibels, and a start in seconds. */
const mix =
  (seconds: number, ...parts: readonly (readonly [sound: Sound, take: number, db: number, at?: number])[]) =>
  async (): Promise<Channels> =>
    spriteOf(
      await Promise.all(
        parts.map(async ([sound, take, db, at = 0]) => ({
          at,
          length: seconds - at,
          clip: turned(await effect(sound, take), db),
        })),
      ),
      seconds,
    );

/** An engine at high speed, mixed with wind. */
const engine = (sound: Sound, take: number) => mix(10, [sound, 1, 0], [wind, take, 0]);
const passes = [motor.car.passBy, motor.truck.passBy] as const;
const close = (take: number) => mix(1.5, [arcade.swoosh, take, 5], [passes[0], take, 1], [ui.star2, 1, -1, 0.06]);

export default gameSounds({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  // Each effect: its start and length in the file, in milliseconds, and the sound.
  effects: {
    beep: [0, 300, ui.beep],
    crash0: [500, 900, () => effect(driving.crash, 1)],
    crash1: [1500, 900, () => effect(driving.crash, 2)],
    scoreTotal1: [2500, 1400, ui.star3],
    overtake0: [4000, 900, () => effect(passes[0], 1)],
    silence: [5000, 200],
    overtake1: [5500, 1300, () => effect(passes[1], 1)],
    overtake2: [7000, 900, () => effect(passes[0], 2)],
    rev0: [8000, 2200, () => effect(motor.motorbike.rev, 1)],
    horn0: [10500, 600, driving.horn],
    horn1: [11500, 600, driving.hornLow],
    buyUpgrade: [12500, 1000, ui.buy],
    engine0: [14000, 10000, engine(motor.motorbike.cruising, 1)],
    buyBike: [24500, 2700, mix(2.7, [ui.unlock, 1, 0], [motor.motorbike.rev, 2, -3, 0.5])],
    rev1: [27500, 4000, mix(4, [motor.motorbike.rev, 2, -2], [motor.motorbike.rev, 1, -7, 1.6])],
    raceFail: [32000, 1500, jingles.beaten],
    mapBut: [34000, 2000, jingles.record],
    closePass0: [36500, 1500, close(1)],
    closePass1: [38500, 1500, close(2)],
    closePass2: [40500, 1500, close(3)],
    stageSuccess: [42500, 1800, jingles.record],
    inDraft: [44500, 1500, () => effect(driving.slipstream, 1)],
    coin0: [46500, 1200, ui.coin],
    engine1: [48000, 10000, engine(motor.triple.cruising, 2)],
    engine2: [58500, 10000, engine(motor.twin.cruising, 3)],
    click: [69000, 700, ui.click],
    scoreTotal0: [70000, 2000, ui.open],
    raceStart: [72500, 2500, mix(2.5, [ui.go, 1, -2], [motor.motorbike.away, 1, 0, 0.1])],
    coin1: [75500, 1200, mix(1.2, [ui.coin, 1, 0], [ui.ding, 1, -3, 0.08])],
  },
  loops: { music: [race, 0.5] },
});
