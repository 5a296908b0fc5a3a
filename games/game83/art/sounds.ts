import type { Recipe } from '../../../art/recipe.ts';
import {
  airhockey,
  basketball,
  effectsFile,
  firstSounds,
  neon,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const effects = effectsFile({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  sounds: {
    start: ui.go,
    cpuc: airhockey.paddle,
    playerc: airhockey.paddle,
    bounce: airhockey.wall,
    goal: airhockey.goal,
    // Heard whoever has won. The game plays it 10 dB softer.
    finish1: { ...basketball.buzzer, loud: -9 },
    click: ui.click,
  },
});

const music = songFile({ file: 'sounds/music', formats: ['ogg', 'm4a'], heard: neon, volume: 1 });

const first = firstSounds('sounds', ['ogg', 'm4a'], { click: ui.click });
const files = [first, effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
