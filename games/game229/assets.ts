import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import gameElements from './assets/tables/gameElements.json';
import trees from './assets/tables/trees.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';
import { BALLOON_COLOURS } from './rules/balloons.ts';

export const sheets = sheetsOf({ uiButs, uiElements, gameElements, trees });
export const { oImageIds } = sheets;
export type PictureName = keyof typeof oImageIds;

const SCENES = [0, 1, 2, 3, 4] as const;

/** Frame numbers from the first to the last one. They go backwards if `to` is smaller than `from`. */
const run = (from: number, to: number): number[] =>
  Array.from({ length: Math.abs(to - from) + 1 }, (_, i) => from + i * Math.sign(to - from));
const still = (frame: number): number[] => Array<number>(5).fill(frame);

const balloonPops = Object.fromEntries(
  Array.from({ length: BALLOON_COLOURS }, (_, colour) => [`explode${colour}`, run(5 * colour, 5 * colour + 4)]),
);
/** The finger pauses at four frames, so that the player can follow. */
const tut0 = [0, 9, 20, 33].flatMap((frame, i, stops) => [
  ...still(frame),
  ...run(frame + 1, (stops[i + 1] ?? 39) - 1),
]);
/** The arrow trembles in the target. */
const tut1 = [...run(39, 46), 45, 44, 43, 44, 45, 46, 45, 44, 43, 44, 45, 46];

const assetList: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  { id: 'flare', file: 'images/flare.webp' },
  ...sheetAssets(sheets, 'webp'),
  ...SCENES.flatMap((scene) =>
    ['horizon', 'ground', 'scrollGround'].map((kind) => ({
      id: `${kind}${scene}`,
      file: `images/${kind}${scene}.jpg`,
    })),
  ),
  { id: 'numbersGreen', file: 'images/numbersGreen_51x63.png' },
  { id: 'drifters', file: 'images/drifters_210x194.png', oAnims: { ambient: [...run(0, 17), ...run(16, 1)] } },
  { id: 'bird', file: 'images/bird_12x10.png', oAnims: { fly: [...run(0, 9), ...run(8, 1)] } },
  { id: 'map', file: 'images/mapBg.webp' },
  { id: 'tutorial', file: 'images/tutorial_264x261.png', oAnims: { tut0, tut1 } },
  { id: 'numbersBlue', file: 'images/numbersBlue_51x63.png' },
  { id: 'numbersRed', file: 'images/numbersRed_51x63.png' },
  { id: 'numbersLevel', file: 'images/numbersLevel_21x37.png' },
  { id: 'balloonPop', file: 'images/balloonPop_86x85.png', oAnims: balloonPops },
  { id: 'firework0', file: 'images/firework0_150x150.png', oAnims: { explode: run(0, 15) } },
  { id: 'firework1', file: 'images/firework1_175x175.png', oAnims: { explode: run(0, 29) } },
  { id: 'splashLogo', file: 'images/splashLogo.webp' },
  { id: 'crossPromoBut', file: 'images/cross-promo-btn.webp' },
];

/** The scene that the first screen shows. */
const FIRST_SCENE = 1;
/** The sheet of trees for each scene. The first screen uses `trees`. */
const TREES = ['trees-1', 'trees', 'trees-2', 'trees-3', 'trees-4'] as const;
const rangeOf = (scene: number) => [`horizon${scene}`, `ground${scene}`, TREES[scene]!];
const landOf = (scene: number) => [...rangeOf(scene), `scrollGround${scene}`];

const FIRST = ['uiButs', 'uiElements', 'gameElements', 'flare', 'numbersGreen'];
/** Animations over the range of the first screen. They start as soon as they are loaded. */
const FLYING = ['drifters', 'bird'];
const ON_MAP = ['uiElements-1', 'map'];
const NUMBERS = ['numbersBlue', 'numbersRed', 'numbersLevel'];
const IN_PLAY = ['gameElements-1', 'gameElements-2', ...NUMBERS, 'balloonPop'];
const only = (ids: readonly string[]) => assetList.filter(({ id }) => ids.includes(id));

export const firstAssets = only([...FIRST, ...rangeOf(FIRST_SCENE)]);

/** All other pictures. Those for the player's next shot come first. `next` is the scene of that shot. */
export function laterAssets(next: number): AssetEntry[][] {
  const groups = [
    [...FLYING, ...ON_MAP, ...IN_PLAY, 'tutorial', ...landOf(next)],
    ['firework0', 'firework1', 'background', 'splashLogo', 'crossPromoBut'],
    SCENES.flatMap(landOf),
  ];
  const seen = new Set(firstAssets);
  return groups.map((ids) => {
    const fresh = only(ids).filter((entry) => !seen.has(entry));
    for (const entry of fresh) seen.add(entry);
    return fresh;
  });
}

/** The wanted scene if it is loaded. Otherwise any loaded scene, so that the challenge doesn't have to wait. */
export function sceneAtHand(wanted: number, isThere: (id: string) => boolean): number {
  return [wanted, ...SCENES].find((scene) => landOf(scene).every(isThere)) ?? wanted;
}

/** Pictures without which a screen can't be drawn. */
export function needsOf(screen: string, scene: number): string[] {
  if (screen === 'start') return [];
  if (screen === 'pause') return ['background'];
  if (screen === 'credits') return ['background', 'splashLogo'];
  // The map isn't needed again until the result.
  const isPlay = screen === 'game' || screen === 'arrowFire';
  return isPlay ? ['uiElements-1', ...IN_PLAY, 'tutorial', ...landOf(scene)] : [...ON_MAP, ...NUMBERS];
}
