import type { ElementSource, LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { corners, GO_HOME } from '../clips/common.ts';
import { JOINTS } from '../clips/robot.ts';

/** The position of the robot's feet. */
const FEET = { x: 650, y: 456 };
const place = (x: number, y: number) => ({ x: FEET.x + x, y: FEET.y + y });

/**
 * The parts of the robot, each at its final place. The game reads these places, and then moves the parts into the tray.
 */
const PARTS = {
  farArm: { clip: 'rollo_arm', folder: 'Arms', ...place(JOINTS.far[0] + 28, JOINTS.far[1] + 42), angle: 56 },
  nearArm: { clip: 'rollo_arm', folder: 'Arms', ...place(JOINTS.near[0] - 28, JOINTS.near[1] + 42), angle: 124 },
  farLeg: { clip: 'rollo_leg', folder: 'Legs', ...place(JOINTS.legs[1] + 4, JOINTS.hip + 56) },
  nearLeg: { clip: 'rollo_leg', folder: 'Legs', ...place(JOINTS.legs[0] + 4, JOINTS.hip + 56) },
  torso: { clip: 'rollo_torso', folder: 'Body', ...place(0, JOINTS.torso) },
  head: { clip: 'rollo_head', folder: 'Head', ...place(6, JOINTS.neck - 58) },
} satisfies Record<string, ElementSource>;

const GROUPS = ['Legs', 'Body', 'Arms', 'Head'];
const ofGroup = (group: string) => Object.values(PARTS).filter(({ folder }) => folder === group);

export const BUILD_CLIPS: PackSource['clips'] = {
  ...Object.fromEntries(['arm', 'leg', 'torso', 'head'].map((part) => [`rollo_${part}`, `rollo_${part}`])),
  ...Object.fromEntries(
    GROUPS.map((group) => [
      `outline${group}`,
      {
        frames: [
          ofGroup(group).map(({ clip, x, y, ...turned }) => ({
            image: clip.replace('rollo', 'ghost'),
            x: x - FEET.x,
            y: y - FEET.y,
            ...('angle' in turned ? { angle: turned.angle } : {}),
          })),
        ],
      },
    ]),
  ),
  cell: 'cell',
  timePlate: 'timePlate',
  title_build: 'say_build',
};

export const build: LevelSource = {
  bg: { i: 'shop' },
  setup: {
    actionBtns: GO_HOME,
    isAssemblingLevel: true,
    assembleData: {
      targets: GROUPS.map((group) => `folder:${group}`),
      cellsTarget: 'cell',
      timerTfIndex: 1,
      assemblerSequenceIndex: -1,
    },
    completeAction: ['now.delay.delay(2,4).onEnd(go)', 'go.config.gotolevel(4)'],
  },
  elements: [
    { clip: 'shadow', ...place(0, 4) },
    ...GROUPS.map((group) => ({ clip: `outline${group}`, name: group, ...FEET })),
    ...[-116, 0, 116].map((x, i) => ({ clip: 'cell', name: `cell${i + 1}`, x: 650 + x, y: 534 })),
    ...Object.values(PARTS),
    { clip: 'rolloDance', name: 'RobotAnim', ...FEET },
    { clip: 'flash', name: 'quake', x: 650, y: 300 },
    { clip: 'hint', name: 'AssembleTutor', x: 536, y: 540 },
    { clip: 'title_build', name: 'topHalfCentre', x: 650, y: 40 },
    { clip: 'timePlate', folder: 'offset_t', x: 506, y: 142 },
    { clip: 'clock', folder: 'offset_t', x: 452, y: 140, scale: 0.9 },
    { clip: 'digits', name: 'time_edit_center', layer: 'TextLayer1', folder: 'offset_t', x: 504, y: 120 },
    ...corners(),
  ],
};
