import { type Canvas, newCanvas } from '../base/canvas.ts';
import { dress, geometry } from '../figures/figure.ts';
import {
  diveHigh,
  diveLow,
  inPlace,
  jump,
  MOODS,
  type Movement,
  PEOPLE,
  scoop,
  sway,
  toOtherSide,
  type Who,
} from '../figures/index.ts';
import { kitLayers } from '../figures/kit-layers.ts';
import type { AtlasFrame } from '../recipe.ts';

/** Size of a frame of the keeper, and the y of the hips in it. In pixels of the match. */
const KEEPER = { w: 230, h: 210, hips: 112 };
/** Height of a standing keeper, in pixels of the match. */
const TALL = 122;

const WHO: Who = {
  ...PEOPLE.pike,
  shorts: ['#1c2440', '#59648f'],
  socks: ['#f4f5f8', '#1c2440'],
  boots: ['#f4f5f8', '#2358dc'],
  gloves: ['#f4f5f8', '#e5303a'],
  cut: { sleeve: 48 },
};

interface Part {
  movement: Movement;
  from: number;
  to: number;
  count: number;
}

/**
 * Movements of the keeper, seen from the penalty spot. Dives go to the left of the picture. In the first frames the
 * keeper gets ready.
 */
const PARTS: Record<string, Part> = {
  Idle: { movement: sway, from: 0, to: 1.2 * (9 / 10), count: 10 },
  MidParade: { movement: toOtherSide(diveLow), from: 0, to: 0.9, count: 14 },
  HighParade: { movement: toOtherSide(diveHigh), from: 0, to: 0.9, count: 14 },
  MidCatch: { movement: jump, from: 0, to: 0.8, count: 12 },
  LowCatch: { movement: scoop, from: 0, to: 0.9, count: 10 },
};

/** The body and the white shirt of each frame, with `k` pixels for each pixel of the match. */
export function keeperFrames(k: number): { body: Record<string, AtlasFrame>; shirt: Record<string, AtlasFrame> } {
  const body: Record<string, AtlasFrame> = {};
  const shirt: Record<string, AtlasFrame> = {};
  for (const [name, { movement, from, to, count }] of Object.entries(PARTS))
    for (let i = 0; i < count; i++) {
      let made: ReturnType<typeof layersOf> | undefined;
      const layers = () => (made ??= layersOf(movement.at(from + ((to - from) * i) / (count - 1)), k));
      const [w, h] = [Math.round(KEEPER.w * k), Math.round(KEEPER.h * k)];
      // The canvas of a figure can be one pixel too large or too small.
      const frame = (pick: (l: ReturnType<typeof layersOf>) => Canvas): AtlasFrame => ({
        w,
        h,
        draw: () => {
          const [canvas, c] = newCanvas(w, h);
          c.drawImage(pick(layers()), 0, 0);
          return canvas;
        },
      });
      const place = `${name}/${String(i).padStart(2, '0')}`;
      body[`goalkeepernoshirt/${place}`] = frame((l) => l.body);
      shirt[`goalkeepershirt/${place}`] = frame((l) => l.shirt);
    }
  return { body, shirt };
}

function layersOf(moving: ReturnType<Movement['at']>, k: number) {
  const { pose } = inPlace(moving);
  // The hips stay in one place, because the game moves the whole keeper.
  const high = pose.place?.[1] ?? 90;
  const unit = 178 / TALL;
  const shape = geometry({
    pose,
    yaw: 0,
    who: WHO,
    mood: MOODS.focus,
    px: TALL,
    density: k,
    w: KEEPER.w / TALL,
    h: KEEPER.h / TALL,
    middle: [0, high + (KEEPER.hips - KEEPER.h / 2) * unit],
  });
  const cloth = '#4a4560';
  return {
    body: dress(shape, { ...WHO, shirt: [cloth, cloth, cloth], collar: cloth }),
    shirt: kitLayers(shape, WHO).shirt(),
  };
}
