import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { billiards, crowd, effectsFile, firstSounds, soundTable, ui } from '../../../art/sound/index.ts';

// Most hits of a game are played at a tenth of their full volume: they are louder here than elsewhere.
const formats: SoundFormat[] = ['mp3', 'wav'];
const ballHitSoft = { ...billiards.click2, loud: -22 };
const effects = effectsFile({
  file: 'assets/audio/effects',
  formats,
  sounds: {
    ballHit: { ...billiards.click4, loud: -17 },
    ballHitSoft,
    rackHit: billiards.break,
    cushionHit: { ...billiards.cushion, loud: -15 },
    cushionHitSoft: { ...billiards.cushionSoft, loud: -21 },
    pocketHit: { ...billiards.pocket, loud: -11 },
    cueHit: { ...billiards.cue, loud: -17 },
    ding: ui.ding,
    cheer: crowd.hall4,
  },
});
const files = [firstSounds('assets/audio', formats, { ballHitSoft }), effects];

export default [...files, soundTable(files)] satisfies Recipe[];
