import type {
  ClipSource,
  ElementSource,
  LevelSource,
  PackSource,
} from '../../../../kits/first-studio/levels/compiler/index.ts';
import { corners } from '../clips/common.ts';

/** The cards of the menu: the level that each one opens, and the picture on it. */
const CARDS = [
  { name: 'paint', level: 1, image: 'h_brush', scale: 0.5 },
  { name: 'wash', level: 2, image: 'h_sponge', scale: 0.5 },
  { name: 'build', level: 3, image: 'rollo_head', scale: 0.5 },
  { name: 'fight', level: 4, image: 'spike_head', scale: 0.5 },
  { name: 'snack', level: 7, image: 'fries', scale: 0.62 },
  { name: 'find', level: 8, image: 'find2', scale: 0.86 },
  { name: 'party', level: 9, image: 'partyPin', scale: 0.5 },
  { name: 'spin', level: 10, image: 'h_arms', scale: 0.5 },
] as const;
/** Rows of three, two and three cards. */
const PLACES = [
  [-156, 0],
  [0, 0],
  [156, 0],
  [-78, 1],
  [78, 1],
  [-156, 2],
  [0, 2],
  [156, 2],
] as const;

const card = ({ name, image, scale }: (typeof CARDS)[number]): ClipSource => ({
  frames: [['card', { image, scale, y: -16 }, { image: `card_${name}`, y: 35 }]],
});

export const MENU_CLIPS: PackSource['clips'] = {
  logo: 'logo',
  ...Object.fromEntries(CARDS.map((each) => [`card_${each.name}`, card(each)])),
};

export const menu: LevelSource = {
  bg: { i: 'shop' },
  setup: {
    fonSound: 'fon',
    actionBtns: {
      leave: ['now.config.call(leave)'],
      info: ['now.config.call(guide)'],
      ...Object.fromEntries(CARDS.map(({ name, level }) => [name, [`now.config.gotolevel(${level})`]])),
    },
  },
  elements: [
    { clip: 'rolloIdle', layer: 'Animate', x: 210, y: 560, scale: 0.98 },
    { clip: 'spikeIdle', layer: 'Animate', x: 1090, y: 560, scale: [-0.98, 0.98] },
    { clip: 'logo', name: 'topHalfCentre', x: 650, y: 70 },
    ...CARDS.map(({ name }, i): ElementSource => {
      const [x, row] = PLACES[i]!;
      return { clip: `card_${name}`, name, layer: 'ActionBtn', folder: 'CenterY', x: 650 + x, y: 198 + row * 142 };
    }),
    ...corners('leave'),
    { clip: 'info', name: 'info', layer: 'ActionBtn', folder: 'offset_t_r', x: 1156, y: 52 },
  ],
};
