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

/** Frames from one to another, both included; backwards where the second is smaller. */
const run = (from: number, to: number): number[] =>
  Array.from({ length: Math.abs(to - from) + 1 }, (_, i) => from + i * Math.sign(to - from));
const still = (frame: number): number[] => Array<number>(5).fill(frame);

const balloonPops = Object.fromEntries(
  Array.from({ length: BALLOON_COLOURS }, (_, colour) => [`explode${colour}`, run(5 * colour, 5 * colour + 4)]),
);
/** The finger rests where something has to be understood. */
const tut0 = [0, 9, 20, 33].flatMap((frame, i, stops) => [
  ...still(frame),
  ...run(frame + 1, (stops[i + 1] ?? 39) - 1),
]);
/** The arrow trembles in the target. */
const tut1 = [...run(39, 46), 45, 44, 43, 44, 45, 46, 45, 44, 43, 44, 45, 46];

const assetList: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  { id: 'splashLogo', file: 'images/splashLogo.png' },
  { id: 'flare', file: 'images/flare.png' },
  ...sheetAssets(sheets),
  ...SCENES.flatMap((scene) =>
    ['horizon', 'ground', 'scrollGround'].map((kind) => ({
      id: `${kind}${scene}`,
      file: `images/${kind}${scene}.jpg`,
    })),
  ),
  { id: 'map', file: 'images/mapBg.jpg' },
  { id: 'numbersBlue', file: 'images/numbersBlue_51x63.png' },
  { id: 'numbersGreen', file: 'images/numbersGreen_51x63.png' },
  { id: 'numbersRed', file: 'images/numbersRed_51x63.png' },
  { id: 'numbersLevel', file: 'images/numbersLevel_21x37.png' },
  { id: 'firework0', file: 'images/firework0_150x150.png', oAnims: { explode: run(0, 15) } },
  { id: 'firework1', file: 'images/firework1_175x175.png', oAnims: { explode: run(0, 29) } },
  { id: 'balloonPop', file: 'images/balloonPop_86x85.png', oAnims: balloonPops },
  { id: 'drifters', file: 'images/drifters_210x194.png', oAnims: { ambient: [...run(0, 17), ...run(16, 1)] } },
  { id: 'tutorial', file: 'images/tutorial_264x261.png', oAnims: { tut0, tut1 } },
  { id: 'bird', file: 'images/bird_12x10.png', oAnims: { fly: [...run(0, 9), ...run(8, 1)] } },
  { id: 'crossPromoBut', file: 'images/cross-promo-btn.png' },
];

/** The scene that the first screen shows. */
const FIRST_SCENE = 1;
const BURSTS = ['firework0', 'firework1', 'balloonPop'];
const sceneOf = (scene: number) => ['horizon', 'ground', 'scrollGround'].map((kind) => `${kind}${scene}`);

/** What the first screen can do without: the map, then the country where the player is to shoot next, then all others. */
export function laterAssets(next: number): AssetEntry[][] {
  const groups = [['map', ...BURSTS], sceneOf(next), SCENES.flatMap(sceneOf)];
  const seen = new Set(['horizon', 'ground'].map((kind) => `${kind}${FIRST_SCENE}`));
  return groups.map((ids) => {
    const fresh = ids.filter((id) => !seen.has(id));
    for (const id of fresh) seen.add(id);
    return assetList.filter(({ id }) => fresh.includes(id));
  });
}
const late = new Set(laterAssets(FIRST_SCENE).flat());
export const firstAssets = assetList.filter((entry) => !late.has(entry));

/** Pictures without which a screen can't be drawn. */
export const needsOf = (screen: string, scene: number): string[] => {
  if (screen === 'start' || screen === 'credits' || screen === 'pause') return [];
  return ['map', ...BURSTS, ...(screen === 'game' || screen === 'arrowFire' ? sceneOf(scene) : [])];
};
