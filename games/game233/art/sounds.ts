import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import { airhockey, crowd, effectsFile, football, jingles, soundTable, ui } from '../../../art/sound/index.ts';

const formats: SoundFormat[] = ['ogg', 'm4a'];

const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    flick: airhockey.paddle,
    piece: airhockey.paddle,
    ball: football.bounce,
    board: airhockey.wall,
    goal: crowd.goal,
    whistle: football.whistle,
    won: jingles.win,
    turn: ui.ding,
    click: ui.click,
    back: ui.back,
    beep: ui.beep,
  },
});

export default [effects, soundTable([effects])] satisfies Recipe[];
