import type { LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { CLEAR_TRAY, corners, GO_HOME, NEXT, tray } from '../clips/common.ts';
import { swing } from '../clips/motion.ts';

const BALL = { x: 650, y: 290 };
const DIRT = [
  ['gum', -76, -64],
  ['ticket', 62, -84],
  ['crisp', 92, 30],
  ['plaster', -30, 74],
  ['gum', 26, 4],
] as const;

export const WASH_CLIPS: PackSource['clips'] = {
  gum: 'gum',
  ticket: 'ticket',
  crisp: 'crisp',
  plaster: 'plaster',
  foam: { frames: ['foam'], fromCorner: true },
  sweep: { frames: ['sweep'], fromCorner: true },
  spongeHand: { frames: swing(10, (wave) => ({ image: 'h_sponge', angle: 6 * wave })) },
  showerHand: { frames: swing(8, (wave) => ({ image: 'h_shower', x: 26, y: -44 + 3 * wave })) },
  clothHand: { frames: swing(10, (wave) => ({ image: 'h_cloth', angle: 9 * wave })) },
  barSlot: 'barSlot',
  barFill: { frames: ['barFill'], fromCorner: true },
  title_wash: 'say_wash',
};

export const wash: LevelSource = {
  bg: { i: 'shop' },
  setup: {
    actionBtns: GO_HOME,
    initAction: ['now.config.setnextbtnlevel(0)'],
    completeAction: [CLEAR_TRAY, 'now.sound.play(Win)', 'now.folder:Sparkles.show()', 'now.folder:Sparkles.play()'],
    tools: {
      tool1: {
        action: 'OBJECTS_REMOVE',
        target: 'dirt',
        tutorName: 'drawEraseTutor_hidden',
        removeSound: { name: 'PutPart' },
      },
      tool2: {
        action: 'MASK_DRAW',
        target: 'foam_hidden',
        maskIndex: 1,
        brushObject: 'dab_hidden',
        dragingObject: 'sponge_hidden',
        dragSound: { name: 'brushing', loop: true },
      },
      tool3: {
        action: 'MASK_ERASE',
        target: 'PREVIOUS',
        maskIndex: 1,
        isAutoMask: true,
        brushObject: 'sweep_hidden',
        dragingObject: 'shower_hidden',
        dragSound: { name: 'water', loop: true },
        initActions: ['now.folder:Spot.hide()'],
        mainAction: ['now.folder:Spot.show()', 'now.folder:Spot.play()'],
        endActions: ['now.folder:Spot.hide()'],
      },
      tool4: {
        action: 'HIT_HITZONE',
        target: 'ball',
        hitCounter: 2,
        dragingObject: 'cloth_hidden',
        dragSound: { name: 'brushing', loop: true },
        noHitTutor: 'rubHere_hidden',
        progressBar: 'polish',
        hideProgressOnEnd: true,
      },
    },
  },
  elements: [
    { clip: 'shadow', x: 650, y: 452 },
    { clip: 'ballStand', x: 650, y: 432 },
    { clip: 'ball', name: 'ball', ...BALL },
    { clip: 'foam', name: 'foam_hidden', x: BALL.x - 150, y: BALL.y - 150 },
    ...DIRT.map(([clip, x, y], i) => ({ clip, name: `dirt_${i}`, x: BALL.x + x, y: BALL.y + y })),
    ...[
      [-120, -110],
      [120, -80],
      [-90, 100],
      [140, 60],
    ].map(([x, y], i) => ({
      clip: 'sparkle',
      name: `sparkle${i}_hidden`,
      folder: 'Sparkles',
      x: BALL.x + x!,
      y: BALL.y + y!,
    })),
    { clip: 'title_wash', name: 'topHalfCentre', x: 650, y: 40 },
    { clip: 'barSlot', name: 'polish_slot_hidden', x: 650, y: 110 },
    { clip: 'barFill', name: 'polish_fill_hidden', x: 529, y: 99 },
    ...tray(['tweezers', 'sponge', 'shower', 'cloth']),
    NEXT,
    { clip: 'dab', name: 'dab_hidden', x: 0, y: 0 },
    { clip: 'sweep', name: 'sweep_hidden', x: 0, y: 0 },
    { clip: 'spongeHand', name: 'sponge_hidden', x: 0, y: 0 },
    { clip: 'showerHand', name: 'shower_hidden', x: 0, y: 0 },
    { clip: 'clothHand', name: 'cloth_hidden', x: 0, y: 0 },
    { clip: 'hint', name: 'rubHere_hidden', ...BALL },
    { clip: 'hint', name: 'tapHere_hidden', folder: 'Spot', ...BALL },
    { clip: 'hint', name: 'drawEraseTutor_hidden', x: 0, y: 0 },
    ...corners(),
  ],
};
