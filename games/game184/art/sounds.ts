import { arcade, crowd, football, gameSounds, jingles, pixel, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: {
    soccer_kick_1: football.kick,
    soccer_kick_2: football.kickSoft,
    goal: crowd.goal,
    whistle: football.whistle,
    'explosion-1': arcade.explosionSmall,
    bump: arcade.punch,
    post: football.post,
    bounce: football.bounce,
    steal: football.tackle,
    wider: arcade.powerUp,
    click: ui.click,
    back: ui.back,
    found: ui.unlock,
    won: jingles.win,
    lost: jingles.lose,
  },
  loops: { theme: [pixel, 1] },
});
