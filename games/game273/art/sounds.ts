import { crowd, football, gameSounds, stadiumMurmur, ui } from '../../../art/sound/index.ts';

export default gameSounds({
  file: 'sounds/effects',
  formats: ['ogg', 'm4a'],
  // The sounds of the menu's buttons, and of the ball that hops below them.
  first: ['click', 'ballhit'],
  effects: {
    ballhit: football.kick,
    'achievement-unlocked': ui.unlock,
    // The ball lands on the grass.
    ground: football.bounce,
    click: ui.click,
    locked: ui.refuse,
    missed: crowd.ooh,
    record: crowd.hall4,
  },
  loops: { crowd: { ...stadiumMurmur, loud: -21 } },
});
