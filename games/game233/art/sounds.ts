import type { Recipe, SoundFormat } from '../../../art/recipe.ts';
import {
  airhockey,
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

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

const files = [firstSounds('sounds', formats, { click: ui.click, beep: ui.beep }), effects];

export default [...files, soundTable(files)] satisfies Recipe[];
