import { billiards, crowd, gameSounds, ui } from '../../../art/sound/index.ts';

// Most hits in this game are played at a tenth of full volume, so their sounds are louder than in other games.
const ballHitSoft = { ...billiards.click2, loud: -22 };

export default gameSounds({
  file: 'assets/audio/effects',
  formats: ['mp3', 'wav'],
  first: ['ballHitSoft'],
  effects: {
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
