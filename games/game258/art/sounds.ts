import { airhockey, arcade, crowd, football, gameSounds, jingles, neon, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['press_button'],
  effects: {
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
  loops: { soundtrack: [neon, 0.18] },
});
