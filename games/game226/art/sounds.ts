import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { billiards, crowd, effectsFile, soundTable, ui } from '../../../art/sound/index.ts';

// Most hits of a game are played at a tenth of their full volume: their files are louder than others.
const formats: SoundFormat[] = ['mp3', 'wav'];
const files = [
  effectsFile({
    file: 'assets/audio/ballHit2',
    formats,
    sounds: { ballHit: { ...billiards.click4, loud: -17 }, ballHitSoft: { ...billiards.click2, loud: -22 } },
  }),
  effectsFile({
    file: 'assets/audio/cushionHit',
    formats,
    sounds: {
      cushionHit: { ...billiards.cushion, loud: -18 },
      cushionHitSoft: { ...billiards.cushionSoft, loud: -24 },
    },
  }),
  effectsFile({ file: 'assets/audio/pocketHit', formats, sounds: { pocketHit: { ...billiards.pocket, loud: -14 } } }),
  effectsFile({ file: 'assets/audio/cueHit', formats, sounds: { cueHit: billiards.cue } }),
  effectsFile({ file: 'assets/audio/ding', formats, sounds: { ding: ui.ding } }),
  effectsFile({ file: 'assets/audio/cheer', formats, sounds: { cheer: crowd.hall4 } }),
];

export default [...files, soundTable(files)] satisfies Recipe[];
