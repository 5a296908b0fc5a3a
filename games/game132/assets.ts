/*
 * Sorts the game's pictures by when they are needed: the first screen, then menus and matches,
 * then extras. Entries for atlases are looked up in the sheets built from the JSON tables, while
 * single pictures are written out with their file. The lists of ids are derived from the same
 * entries, so a picture added to a group is also waited for under that group's needs.
 */
import type { AssetEntry } from '../../kits/canvas-studio/assets.ts';
import { sheetAssets, sheetsOf } from '../../kits/canvas-studio/pictures.ts';
import gameElements from './assets/tables/gameElements.json';
import uiButs from './assets/tables/uiButs.json';
import uiElements from './assets/tables/uiElements.json';
import walls from './assets/tables/walls.json';

export const sheets = sheetsOf({ uiButs, gameElements, uiElements, walls });
export const { oImageIds } = sheets;
export type PictureName = keyof typeof oImageIds;

/**
 * The `!` hides a failed search from the type checker: a misspelt name would put undefined into
 * the lists. The ending must match the sheet's file, which is why the walls pass 'jpg'.
 */
const atlas = (name: string, ending = 'webp'): AssetEntry => sheetAssets(sheets, ending).find(({ id }) => id === name)!;

/** The pictures of the first screen. */
export const titleAssets: readonly AssetEntry[] = [
  { id: 'background', file: 'images/bgMain.jpg' },
  atlas('uiButs'),
  atlas('uiElements'),
];

const ofMenus: readonly AssetEntry[] = [
  atlas('uiElements-1'),
  { id: 'countryFlags', file: 'images/countryFlags.jpg' },
  { id: 'largeNumbers', file: 'images/largeNumbers_75x132.webp' },
  { id: 'smallNumbers', file: 'images/smallNumbers_23x34.png' },
];
const ofMatches: readonly AssetEntry[] = [
  atlas('gameElements'),
  atlas('walls', 'jpg'),
  { id: 'scoreNumbers', file: 'images/scoreNumbers_20x37.png' },
  { id: 'shadow', file: 'images/shadow.webp' },
];
export const MENU_NEEDS = ofMenus.map(({ id }) => id);
/**
 * A match needs the menu pictures too, so this covers the whole first group of `laterAssets`.
 */
export const MATCH_NEEDS = [...ofMenus, ...ofMatches].map(({ id }) => id);

/** All other pictures, in the order in which a player needs them. */
export const laterAssets: readonly (readonly AssetEntry[])[] = [
  [...ofMenus, ...ofMatches],
  [
    {
      id: 'firework',
      file: 'images/firework_175x175.png',
      // Skips the first frames, because the sparks are so close together there that they hide the background.
      oAnims: { explode: Array.from({ length: 23 }, (_, frame) => frame + 7) },
    },
    { id: 'splashLogo', file: 'images/splashLogo.webp' },
  ],
];
