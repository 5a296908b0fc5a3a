import type { ElementSource, LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import type { LevelSetup } from '../../../../kits/first-studio/levels/setup.ts';
import { corners, GO_HOME } from '../clips/common.ts';
import { steps, swing } from '../clips/motion.ts';

const OPPONENTS = ['zippo', 'moro', 'titan'];
const ACTIONS = ['jab', 'hook', 'cannon', 'shield'];
/** Scale of the robots in the ring: small enough that a phone in portrait orientation shows both. */
const SIZE = 0.66;
const RING = { y: 424, first: 528, second: 772 };

/** A word that springs up, stays for a moment and disappears. */
const word = (image: string) => ({
  frames: [
    ...steps(7, (part) => ({ image, scale: 0.2 + 0.95 * part, alpha: part })),
    ...steps(30, () => image),
    ...steps(6, (part) => ({ image, scale: 1 + 0.5 * part, alpha: 1 - part })),
  ],
});
const staying = (image: string) => ({
  frames: [...steps(8, (part) => ({ image, scale: 0.2 + 0.9 * part, alpha: part })), image],
  labels: { show: [0, 8] as const },
});

const fightingData: NonNullable<LevelSetup['fightingData']> = {
  robotsNames: ['robot1', 'robot2'],
  numRounds: 3,
  numBatles: OPPONENTS.length,
  robots: [
    {
      target: 'arms',
      weaponsData: [
        {
          attack: 9,
          deffence: 0,
          reload: 0.9,
          reloadAfterAnim: false,
          blockActing: false,
          sound: [{ name: 'punch', delay: 0.25 }],
        },
        {
          attack: 16,
          deffence: 0,
          reload: 1.7,
          reloadAfterAnim: false,
          blockActing: false,
          sound: [{ name: 'punch', delay: 0.42 }],
        },
        {
          attack: 22,
          deffence: 0,
          reload: 2.6,
          reloadAfterAnim: false,
          blockActing: false,
          sound: [{ name: 'throw', delay: 0.4 }],
        },
        {
          attack: 0,
          deffence: 9,
          reload: 2.4,
          reloadAfterAnim: false,
          blockActing: false,
          sound: [{ name: 'shield' }],
        },
      ],
    },
  ],
  humanData: {
    robotIndex: [2, 1],
    lifes: 100,
    mainWeaponsData: 'arms',
    weaponsData: [],
    atrIndex: 0,
    keysPlayer1: ['a', 's', 'd', 'f'],
    keysPlayer2: ['h', 'j', 'k', 'l'],
  },
  // Each opponent has more lives and hits harder than the previous one. Nearly all average players beat the first
  // opponent, half of them the third.
  botsData: [
    {
      robotIndex: [2, 1],
      lifes: 100,
      mainWeaponsData: 'arms',
      weaponsData: [{ attack: 14 }, { attack: 19 }, { attack: 23 }],
      atrIndex: 0,
    },
    {
      robotIndex: [2, 1],
      lifes: 110,
      mainWeaponsData: 'arms',
      weaponsData: [{ attack: 18 }, { attack: 24 }, { attack: 29 }],
      atrIndex: 1,
    },
    {
      robotIndex: [2, 1],
      lifes: 125,
      mainWeaponsData: 'arms',
      weaponsData: [{ attack: 19 }, { attack: 25 }, { attack: 31 }],
      atrIndex: 2,
    },
  ],
};

export const FIGHT_CLIPS: PackSource['clips'] = {
  ...Object.fromEntries(
    ['timesWindow', 'onePlayer', 'twoPlayers', 'toFight', 'lifeSlot', 'robotBase'].map((name) => [name, name]),
  ),
  ...Object.fromEntries(ACTIONS.map((name) => [`act_${name}`, `t_${name}`])),
  // The first robot's bars shrink towards their left end, the second robot's towards their right end.
  lifeLeft: { frames: ['lifeFill'], fromCorner: true },
  lifeRight: { frames: [{ image: 'lifeFill', x: -184 }], fromCorner: true },
  reloadLeft: { frames: ['reloadFill'], fromCorner: true },
  reloadRight: { frames: [{ image: 'reloadFill', x: -184 }], fromCorner: true },
  fightWord: word('fightWord'),
  rounds: {
    frames: ['round1', 'round2', 'round3', 'round4'],
    labels: { round1: [0, 0, 'stop'], round2: [1, 1, 'stop'], round3: [2, 2, 'stop'], round4: [3, 3, 'stop'] },
  },
  ...Object.fromEntries(OPPONENTS.map((name) => [`name_${name}`, `name_${name}`])),
  youWin: staying('youWin'),
  youLose: staying('youLose'),
  firstWins: staying('firstWins'),
  secondWins: staying('secondWins'),
  table: {
    frames: [
      ['badge', { image: 'spike_head', scale: 0.74, y: -8 }],
      ['badge', { image: 'rollo_head', scale: 0.74, y: -8 }],
    ],
  },
  tableFrame: {
    frames: swing(24, (wave) => ({ image: 'badgeRing', scale: 1 + 0.05 * wave })),
    labels: { anim: [0, 23, 'loop'] },
  },
};

/** Appears after an assembly and after a fight: shows the assembly times, and asks whether one or two players fight. */
export const corner: LevelSource = {
  bg: { i: 'ring' },
  setup: {
    putAssemblerScores: true,
    actionBtns: {
      ...GO_HOME,
      one: ['now.assemblerConfig.startOnePlayerFight(5)'],
      two: ['now.assemblerConfig.startTwoPlayerFight(6)'],
    },
  },
  elements: [
    { clip: 'robotBase', x: 650, y: 440, scale: 1.2 },
    { clip: 'rolloIdle', layer: 'Animate', x: 650, y: 440, scale: 0.7 },
    { clip: 'timesWindow', x: 650, y: 116, scale: 0.88 },
    { clip: 'digits', name: 'last_edit_center', layer: 'TextLayer1', x: 568, y: 130 },
    { clip: 'digits', name: 'best_edit_center', layer: 'TextLayer2', x: 706, y: 130 },
    { clip: 'onePlayer', name: 'one', layer: 'ActionBtn', x: 534, y: 530 },
    { clip: 'twoPlayers', name: 'two', layer: 'ActionBtn', x: 766, y: 530 },
    ...corners(),
  ],
};

export const ladder: LevelSource = {
  bg: { i: 'ring' },
  setup: { isFightTable: true, fightLevel: 6, actionBtns: { ...GO_HOME, fight: ['now.config.gotolevel(6)'] } },
  elements: [
    ...OPPONENTS.map((_, i) => ({ clip: 'table', name: `table${i + 1}`, x: 650 + (i - 1) * 230, y: 300 })),
    { clip: 'tableFrame', name: 'tableFrame', x: 650, y: 300 },
    { clip: 'toFight', name: 'fight', layer: 'ActionBtn', x: 650, y: 530 },
    ...corners(),
  ],
};

const bar = (player: 1 | 2): ElementSource[] => {
  const [x, side] = player === 1 ? [538, 'Left'] : [762, 'Right'];
  const start = player === 1 ? x - 92 : x + 92;
  const top = { folder: 'offset_t' };
  return [
    { clip: 'lifeSlot', ...top, x, y: 124 },
    { clip: `life${side}`, name: `progressLifes${player}`, ...top, x: start, y: 117 },
    { clip: `reload${side}`, name: `actProgress${player}`, layer: 'Progresses2P', ...top, x: start, y: 141 },
    ...(player === 1
      ? [{ clip: 'reloadLeft', name: 'actProgress1', layer: 'Progresses1P', ...top, x: start, y: 141 }]
      : []),
  ];
};

/** The action buttons: in a row below the ring for one player, in a square on each side for two. */
const buttons: ElementSource[] = ACTIONS.flatMap((action, i) => [
  {
    clip: `act_${action}`,
    name: `robot1_btn${i + 1}`,
    folder: '1PBtns',
    x: 650 + (i - 1.5) * 114,
    y: 530,
    scale: 1.12,
  },
  ...[1, 2].map((player) => ({
    clip: `act_${action}`,
    name: `robot${player}_btn${i + 1}`,
    folder: '2PBtns',
    layer: player === 1 ? 'offset_l' : 'offset_r',
    x: (player === 1 ? 56 : 1144) + (i % 2) * 100,
    y: i < 2 ? 446 : 546,
  })),
]);

export const fight: LevelSource = {
  bg: { i: 'ring' },
  setup: { isFightingLevel: true, fightingData, actionBtns: GO_HOME },
  elements: [
    { clip: 'robotBase', x: RING.first, y: RING.y },
    { clip: 'robotBase', x: RING.second, y: RING.y },
    { clip: 'rollo', name: 'robot1', x: RING.first, y: RING.y, scale: SIZE },
    { clip: 'spike', name: 'robot2', x: RING.second, y: RING.y, scale: [-SIZE, SIZE] },
    { clip: 'flash', name: 'quake', x: 650, y: 300 },
    ...bar(1),
    ...bar(2),
    ...buttons,
    ...OPPONENTS.map((name, i) => ({
      clip: `name_${name}`,
      name: `BattleInform${i + 1}`,
      layer: 'Informs',
      folder: 'offset_t',
      x: 762,
      y: 168,
      scale: 0.86,
    })),
    { clip: 'rounds', name: 'RoundInform', layer: 'Informs', folder: 'offset_t', x: 650, y: 38, scale: 0.9 },
    { clip: 'fightWord', name: 'FightInform', layer: 'Informs', x: 650, y: 250 },
    { clip: 'youWin', name: 'WinInform', layer: 'Informs', x: 650, y: 210 },
    { clip: 'youLose', name: 'LoseInform', layer: 'Informs', x: 650, y: 210 },
    { clip: 'firstWins', name: 'P1WinInform', layer: 'Informs', x: 650, y: 210 },
    { clip: 'secondWins', name: 'P2WinInform', layer: 'Informs', x: 650, y: 210 },
    { clip: 'next', name: 'action0', x: 650, y: 524 },
    ...corners(),
  ],
};
