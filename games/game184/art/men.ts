import { type AtlasFrame, atlas, type Recipe } from '../../../art/recipe.ts';
import { FRAME, footballer, KITS, LOOKS } from './parts/pixels/footballer.ts';

/** Directions in which a player can look, clockwise from the right, and frames of a run. */
const WAYS = 16;
const STEPS = 8;
const CHEERS = 6;
const two = (value: number) => String(value).padStart(2, '0');

// `blue3/stand/04` is the blue player with the fourth head, who stands and looks down. `blue3/run04/07` is the last
// frame in which the same player runs down.
const frames: Record<string, AtlasFrame> = {};
for (const side of ['blue', 'red'] as const)
  LOOKS.forEach((look, i) => {
    const add = (name: string, turn: number, act?: Parameters<typeof footballer>[3]) => {
      const draw = () => footballer(KITS[side], look, turn * 2 * Math.PI, act).canvas();
      frames[`${side}${i}/${name}`] = { w: FRAME.w + 2, h: FRAME.h + 2, draw };
    };
    for (let way = 0; way < WAYS; way++) {
      add(`stand/${two(way)}`, way / WAYS);
      add(`kick/${two(way)}`, way / WAYS, { kick: true });
      for (let step = 0; step < STEPS; step++) add(`run${two(way)}/${two(step)}`, way / WAYS, { stride: step / STEPS });
    }
    for (let step = 0; step < CHEERS; step++) add(`cheer/${two(step)}`, 0.25, { cheer: step / CHEERS });
  });

export default [atlas({ file: 'images/men.png', frames })] satisfies Recipe[];
