import type { LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { CLEAR_TRAY, corners, GO_HOME, NEXT, tray } from '../clips/common.ts';

export const PARTY = 9;

export const PARTY_CLIPS: PackSource['clips'] = {
  camera: { frames: ['cameraOn', 'cameraOff'] },
  photo: 'photo',
  title_party: 'say_party',
};

/** The player dresses up a pin, which is part of the 3D scene behind this level. */
export const party: LevelSource = {
  bg: { i: 'clear' },
  setup: {
    has3DScene: true,
    actionBtns: {
      ...GO_HOME,
      screenShotBtn: ['now.config.makeScreenShot(home,soundBtn,cameraBtn,screenShotBtn,tool1,tool2,tool3,nextBtn)'],
    },
    initAction: ['now.config.setnextbtnlevel(0)'],
    completeAction: [CLEAR_TRAY, 'now.sound.play(Win)'],
    tools: {
      // The player can change the clothes at any time. At the end, a player who hasn't changed them is reminded.
      tool1: { action: 'CHANGE_FRAME', target: '3D:hat', sequenceIndex: [2] },
      tool2: { action: 'CHANGE_FRAME', target: '3D:scarf', sequenceIndex: [3] },
      tool3: { action: 'OBJECTS_REMOVE', target: '3D:balloon', removeSound: { name: 'PutPart' }, sequenceIndex: [1] },
    },
  },
  elements: [
    { clip: 'title_party', name: 'topHalfCentre', x: 650, y: 40 },
    ...tray(['hat', 'scarf', 'needle']),
    NEXT,
    ...corners(),
    { clip: 'camera', name: 'cameraBtn', folder: 'offset_t_r', x: 1248, y: 138 },
    { clip: 'photo', name: 'screenShotBtn', layer: 'ActionBtn', folder: 'offset_t_l', x: 52, y: 138 },
  ],
};
