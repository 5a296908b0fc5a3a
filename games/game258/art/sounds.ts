import type { Recipe } from '../../../art/recipe.ts';
import {
  airhockey,
  arcade,
  crowd,
  effectsFile,
  firstSounds,
  football,
  jingles,
  neon,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const formats: ['mp3', 'ogg'] = ['mp3', 'ogg'];
const first = firstSounds('sounds', formats, { press_button: ui.click });
const effects = effectsFile({
  file: 'sounds/effects',
  formats,
  sounds: {
    press_button: ui.click,
    power_up_bonus: arcade.powerUp,
    power_up_malus: arcade.powerDown,
    ball_wall: airhockey.wall,
    ball_kick: football.kick,
    goal_player: crowd.goal,
    goal_pc: crowd.ooh,
    game_over: jingles.beaten,
    win_panel: jingles.win,
    explosion: arcade.explosionSmall,
  },
});
const music = songFile({ file: 'sounds/soundtrack', formats, heard: neon, volume: 0.18 });

const files = [first, effects, music];

export default [...files, soundTable(files)] satisfies Recipe[];
