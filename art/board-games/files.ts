import { readFileSync } from 'node:fs';
import { fontFile, trueType } from '../base/fonts.ts';
import { type AtlasRecipe, atlas, data, type Recipe } from '../recipe.ts';
import { board, gameSounds, type HeardAt, ui } from '../sound/index.ts';
import type { Frames } from './menus/frames.ts';
import { INTERFACE } from './menus/interface.ts';

// The files that every board game has, by the names that the kit asks for.

/** The face of the few numbers that are written as text. */
export const FONTS: readonly Recipe[] = [
  data('fonts/GameSans.woff', () => readFileSync(fontFile('Lilita One'))),
  data('fonts/GameSans.ttf', () => trueType('Lilita One')),
];

/** A click and a move; a game adds its own, with their places in milliseconds. */
export const sounds = (more: Record<string, HeardAt> = {}): Recipe[] =>
  gameSounds({
    file: 'snd/sprite',
    formats: ['ogg', 'm4a', 'mp3'],
    first: ['btnClick'],
    effects: { silence: [0, 100], btnClick: [200, 200, ui.click], move: [500, 300, board.checker], ...more },
  });

/** What the home screen shows of them. */
const HOME = /^(logo|one_plaier|2_plaiers|MENU-002|load_a)$/;

/** All pictures of a game, those of the shared screens among them. `apart`: names that go into files of their own. */
export const pictures = (frames: Frames, apart: RegExp[]): AtlasRecipe =>
  atlas({
    file: 'img/MainAtlas.webp',
    quality: 88,
    apart: [HOME, ...apart],
    frames: { ...INTERFACE, ...frames },
  });
