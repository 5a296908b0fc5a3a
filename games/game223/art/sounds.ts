import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { effectsFile, firstSounds, motor, race, songFile, soundTable, ui } from '../../../art/sound/index.ts';
import { raceClips, takes } from '../../../art/sound/race-clips.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'audio/sound',
  formats,
  sounds: {
    ...raceClips(motor.truck),
    ...takes('jump', motor.truck.jump, [
      [55000, 2700],
      [58000, 2700],
      [61500, 2700],
    ]),
  },
});

const music = songFile({ file: 'audio/music', formats, heard: race, volume: 0.75 });

const files = [firstSounds('audio', formats, { click: ui.click }), effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
