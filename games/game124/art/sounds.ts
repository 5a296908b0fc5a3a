import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { effectsFile, motor, race, songFile, soundTable } from '../../../art/sound/index.ts';
import { raceClips } from '../../../art/sound/race-clips.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({ file: 'audio/sound', formats, sounds: raceClips(motor.drag) });

const music = songFile({ file: 'audio/music', formats, heard: race, volume: 0.5 });

export default [effects, music, soundTable([effects, music])] satisfies Recipe[];
