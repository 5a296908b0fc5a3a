import type { ElementSource, LevelSource } from '../../../kits/first-studio/levels/compiler/index.ts';

const MIDDLE = 650;
/** A transparent background, which shows the 3D scene. */
export const CLEAR = 'clear';
const SCENE = { has3DScene: true, BlockCameraInteractive: true };

const calls = (name: string) => [`now.config.call(${name})`];
const button = (clip: string, x: number, y: number, more: Partial<ElementSource> = {}): ElementSource => ({
  clip,
  name: clip,
  layer: 'ActionBtn',
  x,
  y,
  ...more,
});

const sound: ElementSource = { clip: 'sound', name: 'soundBtn', folder: 'offset_t_r', x: 1246, y: 50 };

const mainMenu: LevelSource = {
  bg: { i: CLEAR },
  setup: {
    ...SCENE,
    initAction: calls('initMainMenu'),
    actionBtns: {
      play: calls('onePlayerClick'),
      twoPlayers: calls('twoPlayerClick'),
      solo: calls('singlePlayerClick'),
    },
  },
  elements: [
    { clip: 'title', folder: 'CenterY', x: MIDDLE, y: 132, scale: 0.89 },
    // These buttons leave the corner below them free, because the host shows its own button there.
    button('play', MIDDLE, 382, { folder: 'CenterY' }),
    button('twoPlayers', 540, 478, { folder: 'CenterY' }),
    button('solo', 760, 478, { folder: 'CenterY' }),
    sound,
  ],
};

const lengths = (y: number): ElementSource[] => [
  button('frames5', 546, y, { name: 'scoreBtn2', folder: 'CenterY' }),
  button('frames10', 754, y, { name: 'scoreBtn1', folder: 'CenterY' }),
];

const options = (
  board: string,
  y: number,
  choices: ElementSource[],
  strengths: Record<string, string[]>,
): LevelSource => ({
  bg: { i: CLEAR },
  setup: {
    ...SCENE,
    initAction: calls('initConfigMenu'),
    actionBtns: {
      scoreBtn1: calls('scoreBtn1Click'),
      scoreBtn2: calls('scoreBtn2Click'),
      ...strengths,
      start: calls('startGame'),
      back: ['now.config.gotolevel(0)'],
    },
    choiceBtns: ['scoreBtn1', 'scoreBtn2', ...Object.keys(strengths)],
  },
  elements: [
    { clip: board, folder: 'CenterY', x: MIDDLE, y },
    ...choices,
    button('start', MIDDLE, 498, { folder: 'CenterY' }),
    button('back', 54, 50, { folder: 'offset_t_l' }),
    sound,
  ],
});

const STRENGTHS = ['easy', 'medium', 'hard'];

export const MENUS: LevelSource[] = [
  mainMenu,
  options(
    'boardVersus',
    252,
    [
      ...STRENGTHS.map((clip, i) =>
        button(clip, MIDDLE + (i - 1) * 138, 212, { name: `difficultyBtn${i + 1}`, folder: 'CenterY' }),
      ),
      ...lengths(356),
    ],
    Object.fromEntries([1, 2, 3].map((number) => [`difficultyBtn${number}`, calls(`difficulty${number}Click`)])),
  ),
  options('boardLength', 318, lengths(334), {}),
];
