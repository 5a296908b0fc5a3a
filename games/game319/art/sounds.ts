import { breeze, crowd, football, gameSounds, jingles, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['click'],
  effects: {
    click: ui.click,
    kick: football.kick,
    keep_ball: football.catch,
    drop_bounce_grass: football.bounce,
    // The other team has scored, so the home crowd groans.
    goal: crowd.ooh,
    win: jingles.win,
  },
  loops: { soundtrack: [breeze, 0.35] },
});
