import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { billiards, crowd, effectsFile, soundTable, ui } from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['mp3', 'wav'];
const files = [
  effectsFile({
    file: 'assets/audio/ballHit2',
    formats,
    sounds: { ballHit: billiards.click4, ballHitSoft: billiards.click2 },
  }),
  effectsFile({
    file: 'assets/audio/cushionHit',
    formats,
    sounds: { cushionHit: billiards.cushion, cushionHitSoft: billiards.cushionSoft },
  }),
  effectsFile({ file: 'assets/audio/pocketHit', formats, sounds: { pocketHit: billiards.pocket } }),
  effectsFile({ file: 'assets/audio/cueHit', formats, sounds: { cueHit: billiards.cue } }),
  effectsFile({ file: 'assets/audio/ding', formats, sounds: { ding: ui.ding } }),
  effectsFile({ file: 'assets/audio/cheer', formats, sounds: { cheer: crowd.hall4 } }),
];

export default [...files, soundTable(files)] satisfies Recipe[];
