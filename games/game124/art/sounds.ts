import { gameSounds, motor, race } from '../../../art/sound/index.ts';
import { raceClips } from '../../../art/sound/race-clips.ts';

export default gameSounds({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: raceClips(motor.drag),
  loops: { music: [race, 0.5] },
});
