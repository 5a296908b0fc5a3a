import type { ElementSource, LevelSource, PackSource } from '../../../../kits/first-studio/levels/compiler/index.ts';
import { corners, GO_HOME, NEXT, tray } from '../clips/common.ts';
import { steps } from '../clips/motion.ts';

/** The names of the spinner's parts, by the names of their clips. Only the hub doesn't turn. */
const PARTS = { arms: 'spinner', weights: 'weights', hub: 'center' };
const CLIPS = Object.keys(PARTS);
const NAMES = Object.values(PARTS);
const three = (name: string) => ({ frames: [1, 2, 3].map((n) => `${name}${n}`) });
const appearing = (before: string, image: string, scale: number) => ({
  frames: [
    { image: before, scale },
    ...steps(12, (part) => ({ image, scale: scale * (0.3 + 0.7 * part + 0.4 * Math.sin(part * Math.PI)) })),
  ],
  labels: { animateShow: [0, 12] as const },
});

export const SPIN_CLIPS: PackSource['clips'] = {
  ...Object.fromEntries(CLIPS.map((name) => [name, three(name)])),
  earned: appearing('starOff', 'starOn', 0.72),
  ...Object.fromEntries([1, 2, 3].map((n) => [`set${n}`, appearing('setPlace', `set${n}`, 0.9)])),
  title_spin: 'say_spin',
};

/** The eye button hides everything on this layer. */
const layer = 'NavigationUI';
/** Tools are on the left, rewards on the right. On a phone in portrait orientation both are below the spinner. */
const row = (i: number) => 346 + i * 96;
const tools: ElementSource[] = tray(CLIPS).map((tool, i) =>
  i ? { ...tool, layer, folder: 'offset_l', x: 56, y: row(i - 1) } : tool,
);
const result: ElementSource[] = [1, 2, 3].flatMap((n) => [
  { clip: 'earned', name: `star${n}`, folder: 'SetupsData', layer: 'offset_r', x: 1144, y: row(n - 1) },
  { clip: `set${n}`, name: `dressIcon${n}`, folder: 'SetupsData', layer: 'offset_r', x: 1238, y: row(n - 1) },
]);

/** The last level. Its next button ends the gallery, and the player gets stars for parts that match. */
export const spin: LevelSource = {
  bg: { i: 'cellar' },
  setup: {
    actionBtns: GO_HOME,
    isSpinnMode: true,
    tools: Object.fromEntries(
      NAMES.map((name, i) => [`tool${i + 1}`, { action: 'CHANGE_FRAME' as const, target: name }]),
    ),
    setsForStars: NAMES.map((name) => ({ name, indexes: [0, 1, 2] })),
  },
  elements: [
    ...CLIPS.map((clip, i) => ({ clip, name: NAMES[i]!, folder: 'SpinnerParts', x: 650, y: 300 })),
    { clip: 'title_spin', name: 'topHalfCentre', layer, x: 650, y: 40 },
    ...tools,
    { ...NEXT },
    { clip: 'again', name: 'restartBtn', x: 650, y: 530 },
    ...result,
    { clip: 'eye', name: 'eyeBtn', layer, folder: 'offset_t_r', x: 1156, y: 52 },
    ...corners(),
  ],
};
