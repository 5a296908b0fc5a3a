import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { effectsFile, firstSounds, motor, race, songFile, soundTable, ui } from '../../../art/sound/index.ts';
import { raceClips } from '../../../art/sound/race-clips.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({ file: 'audio/sound', formats, sounds: raceClips(motor.drag) });

const music = songFile({ file: 'audio/music', formats, heard: race, volume: 0.5 });

const files = [firstSounds('audio', formats, { click: ui.click }), effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
