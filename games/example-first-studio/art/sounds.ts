import { gameSounds, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'snd/effects',
  formats: ['ogg', 'm4a', 'mp3'],
  first: ['btnClick'],
  effects: { btnClick: ui.click, coin: ui.coin },
});
