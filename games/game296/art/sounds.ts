import { arcade, crowd, football, gameSounds, jingles, samba, stadiumMurmur, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['click'],
  effects: {
    click: ui.click,
    swipe: arcade.swoosh,
    kick: football.kickHard,
    drop_bounce_grass: football.bounce,
    pole: football.post,
    net: football.net,
    gloves: football.catch,
    goal: crowd.goal,
    ball_saved: crowd.ooh,
    full_time: jingles.win,
    new_best: jingles.record,
  },
  loops: { soundtrack: [samba, 0.35], crowd: stadiumMurmur },
});
