/*
 * Builds a pack from short level descriptions and starts it in a real `LevelMain` on test
 * services. One table of picture sizes feeds the pack builder, the pack check and the atlas, so
 * the three agree. A pack with faults throws before a level opens. The returned lookups ask the
 * desk at each call, so they also work after a change of level.
 */
import { Texture } from 'pixi.js';
import { fitHeight } from '../../../platform/fit.ts';
import { atlasOf, handsOf, type StudioBedOptions, testServices } from '../app/services.fixture.ts';
import { Atlas } from '../gfx/atlas.ts';
import { boxIn } from '../gfx/bounds.ts';
import { MODES } from '../modes/index.ts';
import { buildPack } from './compiler/build.ts';
import { checkPack } from './compiler/check-pack.ts';
import type { LevelSource, PackSource, Surroundings } from './compiler/source.ts';
import type { LevelGame } from './game.ts';
import { LevelMain } from './level-main.ts';
import type { MovieClipExt } from './movie-clip-ext.ts';

const SIZES = { dot: [40, 40], wide: [200, 20], big: [400, 300] } as const;
/**
 * Ten digits and the three marks "x", "/" and "-", in the order in which `LevelsTextField` reads
 * the frames.
 */
const glyphs = Array.from({ length: 13 }, (_, i) => `glyph${i}`);

/** Clips for most tests: single pictures, ten frames, digits, and animations. */
const CLIPS: PackSource['clips'] = {
  dot: 'dot',
  wide: 'wide',
  big: 'big',
  ten: { frames: Array.from({ length: 10 }, () => 'dot') },
  digits: { frames: glyphs, fromCorner: true },
  mover: {
    frames: Array.from({ length: 20 }, () => 'dot'),
    labels: { show: [1, 4], hide: [5, 8], spin: [10, 14, 'loop'], wait: [15, 18, 'stop'] },
  },
};

const sizes: Record<string, readonly [number, number]> = { ...SIZES };
for (const name of glyphs) sizes[name] = [20, 30];
const around: Surroundings = {
  pictures: Object.fromEntries(Object.entries(sizes).map(([name, [w, h]]) => [name, { w, h }])),
  backgrounds: ['bg'],
};

interface LevelBedOptions extends StudioBedOptions {
  clips?: PackSource['clips'];
  game?: Partial<LevelGame>;
}

/** Runs levels without a browser. The test itself advances the time and moves the finger. */
export function levelBed(levels: (Omit<LevelSource, 'bg'> & Partial<LevelSource>)[], options: LevelBedOptions = {}) {
  const { clips = {}, game = {}, ...rest } = options;
  const { services, ...bed } = testServices((w, h) => fitHeight(w, h, 600), { width: 1300, height: 600, ...rest });
  const functions = Object.keys(game.functions ?? {});
  // A level's own background and a test's own clips come later in the spread, so they replace the
  // defaults of the same name.
  const source = { clips: { ...CLIPS, ...clips }, levels: levels.map((level) => ({ bg: { i: 'bg' }, ...level })) };
  const pack = buildPack(source, around);
  const faults = checkPack(pack, { ...around, functions });
  if (faults.length) throw new Error(faults.join('\n'));
  // The test's `game` is spread last and can replace any of these parts, even the pack.
  const main = new LevelMain(services, {
    pack,
    atlases: [new Atlas('', atlasOf(sizes))],
    background: () => Texture.EMPTY,
    modes: MODES,
    ...game,
  });
  // Opens level 0. Before this there are no elements to look up.
  main.start();
  const { desk } = main;
  const hands = handsOf(main);
  const element = (name: string): MovieClipExt => {
    const found = desk.getElementByName(name);
    if (!found) throw new Error(`no element ${name}`);
    return found;
  };
  // Returns the centre in the root's coordinates, where the finger moves: a box at x 100 with
  // width 40 gives 120.
  const middleOf = (name: string) => {
    const { x, y, width, height } = boxIn(element(name), main);
    return [x + width / 2, y + height / 2] as const;
  };
  return {
    ...bed,
    ...hands,
    main,
    desk,
    element,
    middleOf,
    tapOn: (name: string) => hands.tap(...middleOf(name)),
    /** Puts the finger down at a place, or moves it there, and holds it down. */
    press(x: number, y: number) {
      main.press(x, y);
      // Runs one frame, so that the level has reacted to the finger before the test looks at it.
      main.update(1 / 60);
    },
    // Without a place, the finger is lifted where it was last.
    release(x = main.mouseX, y = main.mouseY) {
      main.release(x, y);
      main.update(1 / 60);
    },
  };
}
