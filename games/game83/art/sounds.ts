import type { Recipe } from '../../../art/recipe.ts';
import { airhockey, basketball, effectsFile, soundTable, ui } from '../../../art/sound/index.ts';
import { music } from './music.ts';

const effects = effectsFile({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  sounds: {
    start: ui.go,
    cpuc: airhockey.paddle,
    playerc: airhockey.paddle,
    bounce: airhockey.wall,
    goal: airhockey.goal,
    // Heard whoever has won.
    finish1: basketball.buzzer,
    click: ui.click,
  },
});

export default [effects, soundTable([effects, music])] satisfies Recipe[];
