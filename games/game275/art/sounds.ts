import {
  baseball,
  basketball,
  crowd,
  football,
  gameSounds,
  parade,
  stadiumMurmur,
  ui,
} from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['click'],
  effects: {
    click: ui.click,
    baseball_countdown_1: ui.beep,
    baseball_countdown_2: ui.go,
    baseball_hit_ball: baseball.bat,
    baseball_glove: baseball.glove,
    baseball_crowd_strike: crowd.ooh,
    baseball_drop_bounce_grass: football.bounce,
    baseball_applauses: crowd.applause,
    crowd_ohhh: crowd.ole,
    baseball_crowd_homerun: crowd.goal,
    baseball_buzzer: basketball.buzzer,
  },
  loops: { crowd_cheering: stadiumMurmur, soundtrack: [parade, 0.2] },
});
