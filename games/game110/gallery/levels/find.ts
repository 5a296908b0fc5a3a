import type { LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { corners, GO_HOME, NEXT } from '../clips/common.ts';
import { swing } from '../clips/motion.ts';

/** Positions of the icons. They fit between the buttons in the corners, even on a phone in portrait orientation. */
const ICONS = [-117, -39, 39, 117];

export const FIND_CLIPS: PackSource['clips'] = {
  wanted: { frames: [1, 2, 3, 4, 5, 6].map((n) => ['wanted', { image: `find${n}`, scale: 0.84, y: -2 }]) },
  pointer: { frames: swing(20, (wave) => ({ image: 'arrowDown', y: 66 + 5 * wave, angle: 180 })) },
  title_find: 'say_find',
};

export const find: LevelSource = {
  bg: { i: 'cellar' },
  setup: {
    actionBtns: GO_HOME,
    has3DScene: true,
    initAction: ['now.config.setnextbtnlevel(0)'],
    isHiddenObjectSimpleMode: true,
    hiddenObjectSimpleConfig: {
      iconName: 'wanted',
      numHiddenObjects: 8,
      is3D: true,
      targetBaseName: 'thing',
      tutor3DTarget: 'lookHere_hidden',
      tutorIconTarget: 'lookFor_hidden',
      keepOffset: ['top'],
    },
  },
  elements: [
    ...ICONS.map((x) => ({ clip: 'wanted', name: 'wanted', x: 650 + x, y: 52, scale: 0.78 })),
    { clip: 'hint', name: 'lookHere_hidden', x: 0, y: 0 },
    { clip: 'pointer', name: 'lookFor_hidden', x: 0, y: 0 },
    NEXT,
    ...corners(),
  ],
};
