import type { Recipe } from '../../../art/recipe.ts';
import {
  airhockey,
  arcade,
  crowd,
  football,
  jingles,
  neon,
  singleFiles,
  songFile,
  soundTable,
  ui,
} from '../../../art/sound/index.ts';

const effects = singleFiles('sounds', ['mp3', 'ogg'], {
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
});

const music = songFile({ file: 'sounds/soundtrack', formats: ['mp3', 'ogg'], heard: neon, volume: 0.18 });

export default [...effects, music, soundTable([...effects, music])] satisfies Recipe[];
