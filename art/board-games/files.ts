import { readFileSync } from 'node:fs';
import { fontFile, trueType } from '../base/fonts.ts';
import { type AtlasRecipe, atlas, data, type Recipe } from '../recipe.ts';
import { board, gameSounds, type HeardAt, ui } from '../sound/index.ts';
import type { Frames } from './menus/frames.ts';
import { INTERFACE } from './menus/interface.ts';

// Files that every board game has, under the names that the kit loads.

/** The font for the few numbers that the game writes as text. */
export const FONTS: readonly Recipe[] = [
  data('fonts/GameSans.woff', () => readFileSync(fontFile('Lilita One'))),
  data('fonts/GameSans.ttf', () => trueType('Lilita One')),
];

/**
 * The sounds of a button click and of a move. `more` adds a game's own sounds. Start and length are in milliseconds.
 */
export const sounds = (more: Record<string, HeardAt> = {}): Recipe[] =>
  gameSounds({
    file: 'snd/sprite',
    formats: ['ogg', 'm4a', 'mp3'],
    first: ['btnClick'],
    effects: { silence: [0, 100], btnClick: [200, 200, ui.click], move: [500, 300, board.checker], ...more },
  });

/** Pictures of the home screen. They are in a separate file. */
const HOME = /^(logo|one_plaier|2_plaiers|MENU-002|load_a)$/;

/**
 * All pictures of a game, including those of the shared screens. Names that match a pattern of `apart` go into a
 * separate file.
 */
export const pictures = (frames: Frames, apart: RegExp[]): AtlasRecipe =>
  atlas({
    file: 'img/MainAtlas.webp',
    quality: 88,
    apart: [HOME, ...apart],
    frames: { ...INTERFACE, ...frames },
  });
