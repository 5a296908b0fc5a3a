import { football, gameSounds, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['mp3', 'ogg'],
  first: ['click'],
  effects: { kick: football.kick, click: ui.click },
});
