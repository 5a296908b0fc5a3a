import { football, gameSounds, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  effects: { kick: football.kick, click: ui.click },
});
