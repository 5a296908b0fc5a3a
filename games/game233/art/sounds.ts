import { airhockey, crowd, football, gameSounds, jingles, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  first: ['click', 'beep'],
  effects: {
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
