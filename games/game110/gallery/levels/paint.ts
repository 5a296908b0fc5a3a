import type { LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { CLEAR_TRAY, corners, GO_HOME, NEXT, tray } from '../clips/common.ts';
import { steps, swing } from '../clips/motion.ts';

const BALL = { x: 650, y: 290 };
const GLITTER = [
  [-92, -66],
  [96, -40],
  [20, 92],
] as const;

export const PAINT_CLIPS: PackSource['clips'] = {
  ball: { frames: ['ball1', 'ball2', 'ball3', 'ball4'] },
  ballStand: 'ballStand',
  // The player paints this picture. Its upper left corner is at the position of its element.
  design: { frames: ['design'], fromCorner: true },
  dab: 'dab',
  brushHand: { frames: [{ image: 'h_brush', x: 38, y: -44 }] },
  drying: {
    frames: steps(50, (part) => {
      const x = 196 - 30 * Math.sin(part * Math.PI);
      const y = -70 + 130 * Math.sin(part * 2 * Math.PI) * 0.6;
      const puffs = [0, 1, 2].map((i) => {
        const way = (part * 6 + i / 3) % 1;
        return {
          image: 'puff',
          x: x - 70 - 90 * way,
          y: y - 10,
          alpha: Math.sin(way * Math.PI),
          scale: 0.7 + way * 0.5,
        };
      });
      return [...puffs, { image: 'h_dryer', x, y }];
    }),
  },
  glitter: {
    frames: [
      { image: 'starOff', scale: 0.62 },
      ...steps(22, (part) => ({ image: 'starOn', scale: 0.2 + 0.56 * part, angle: 360 * part * part })),
      ...steps(6, (part) => ({ image: 'starOn', scale: 0.76 - 0.1 * part })),
    ],
    labels: { shine: [0, 28] },
  },
  beam: { frames: swing(48, (wave) => ({ image: 'beam', scale: 2, alpha: 0.85 + 0.15 * wave })) },
  title_paint: 'say_paint',
};

export const paint: LevelSource = {
  bg: { i: 'shop' },
  setup: {
    actionBtns: GO_HOME,
    initAction: ['now.config.setnextbtnlevel(0)'],
    completeAction: [CLEAR_TRAY, 'now.sound.play(Win)', 'now.folder:Sparkles.show()', 'now.folder:Sparkles.play()'],
    tools: {
      // The player can use this tool at any time. At the end, a player who hasn't used it is reminded.
      tool1: { action: 'CHANGE_FRAME', target: 'ball', sequenceIndex: [5] },
      tool2: {
        action: 'MASK_DRAW',
        target: 'design_hidden',
        maskIndex: 1,
        brushObject: 'dab_hidden',
        dragingObject: 'brush_hidden',
        dragSound: { name: 'brushing', loop: true },
        sequenceIndex: [1],
      },
      tool3: { action: 'ANIMATION', target: 'drying_hidden', sequenceIndex: [2], mainAction: ['now.sound.play(wind)'] },
      tool4: {
        action: 'HIT_HITZONE_ANIMATION',
        target: 'folder:Glitter',
        label: 'shine',
        tutorName: 'drawEraseTutor_hidden',
        sequenceIndex: [3],
        mainAction: ['now.folder:Glitter.show()'],
      },
      tool5: {
        action: 'ACTION',
        sequenceIndex: [4],
        mainAction: [
          'now.beam_hidden.show()',
          'now.sound.play(lampOn)',
          'now.beam_hidden.play()',
          'now.delay.delay(0,6).onEnd(nextTool)',
        ],
      },
    },
  },
  elements: [
    { clip: 'shadow', x: 650, y: 452 },
    { clip: 'ballStand', x: 650, y: 432 },
    { clip: 'ball', name: 'ball', ...BALL },
    { clip: 'design', name: 'design_hidden', x: BALL.x - 150, y: BALL.y - 150 },
    ...GLITTER.map(([x, y], i) => ({
      clip: 'glitter',
      name: `glitter${i}_hidden`,
      folder: 'Glitter',
      x: BALL.x + x,
      y: BALL.y + y,
    })),
    { clip: 'beam', name: 'beam_hidden', x: 650, y: 224 },
    ...[
      [-140, -120],
      [130, -96],
      [-110, 96],
      [150, 70],
    ].map(([x, y], i) => ({
      clip: 'sparkle',
      name: `sparkle${i}_hidden`,
      folder: 'Sparkles',
      x: BALL.x + x!,
      y: BALL.y + y!,
    })),
    { clip: 'title_paint', name: 'topHalfCentre', x: 650, y: 40 },
    ...tray(['colours', 'brush', 'dryer', 'glitter', 'lampThing']),
    NEXT,
    { clip: 'drying', name: 'drying_hidden', ...BALL },
    { clip: 'dab', name: 'dab_hidden', x: 0, y: 0 },
    { clip: 'brushHand', name: 'brush_hidden', x: 0, y: 0 },
    { clip: 'hint', name: 'drawEraseTutor_hidden', x: 0, y: 0 },
    ...corners(),
  ],
};
