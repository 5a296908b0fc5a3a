import { gameSounds, motor, race } from '../../../art/sound/index.ts';
import { raceClips, takes } from '../../../art/sound/race-clips.ts';

export default gameSounds({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: {
    ...raceClips(motor.truck),
    ...takes('jump', motor.truck.jump, [
      [55000, 2700],
      [58000, 2700],
      [61500, 2700],
    ]),
  },
  loops: { music: [race, 0.75] },
});
