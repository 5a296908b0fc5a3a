import { airhockey, basketball, gameSounds, neon, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: {
    start: ui.go,
    cpuc: airhockey.paddle,
    playerc: airhockey.paddle,
    bounce: airhockey.wall,
    goal: airhockey.goal,
    // The end of a match, won or lost. The file is louder than the others, because the game plays it 10 dB softer.
    finish1: { ...basketball.buzzer, loud: -9 },
    click: ui.click,
  },
  loops: { music: [neon, 1] },
});
