import { gameSounds, tabletennis, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'audio/sound',
  formats: ['ogg', 'm4a'],
  first: ['click'],
  effects: { hit: tabletennis.bat, click: ui.click },
});
