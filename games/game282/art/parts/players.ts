import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { linear } from '../../../../art/base/colour.ts';
import { softShadow } from '../../../../art/base/shadow.ts';
import {
  buildCamera,
  buildModel,
  chain,
  DAY,
  type Part,
  planView,
  render,
  tube,
  turnY,
} from '../../../../art/world/index.ts';
import { footballMan, type ManLook } from '../../../../art/world/props/table-football/man.ts';
import { UNIT } from './plan.ts';

export const TEAMS = {
  blue: { shirt: '#1f6bff', trim: '#ffffff' },
  red: { shirt: '#f5161c', trim: '#ffdc2e', hair: '#2c1b17' },
} satisfies Record<string, ManLook>;
export type Side = keyof typeof TEAMS;

/** Figures are drawn this many times larger than on the canvas, because screens have more pixels than the canvas. */
export const FINE = 2;
/** The size of a frame in canvas units, with space for the shadow. The rod goes through its middle. */
export const FRAME = { w: 140, h: 110 };
/** How far the feet swing forwards, in degrees: first at rest, then in the three frames of a kick. */
const KICK = [14, 44, 58, 34];

/** The frames of a side's figures, seen from above. */
export const playerFrames = (side: Side): (() => Canvas)[] =>
  KICK.map((angle) => () => {
    const [w, h] = [FRAME.w * FINE, FRAME.h * FINE];
    const man = planView([footballMan(TEAMS[side], angle, side === 'blue' ? 1 : -1)], w, h, {
      unit: UNIT * FINE,
      fine: 4,
    });
    const [canvas, g] = newCanvas(w, h);
    softShadow(g, man, [0, 0, w, h], { blur: 5 * FINE, dx: 11 * FINE, dy: 14 * FINE });
    g.drawImage(man, 0, 0);
    return canvas;
  });

/** A figure that faces the viewer: the whole figure, or only its head and shoulders. */
export function facing(side: Side, px: number, part: 'whole' | 'bust' = 'whole'): Canvas {
  const man = footballMan(TEAMS[side], 0);
  const view = part === 'bust' ? { at: 0.25, fov: 7.4 } : { at: 0, fov: 15 };
  return portrait([{ ...man, at: chain(turnY(-Math.PI / 2), man.at!) }], px, view);
}

/** A figure of the side that has lost. It hangs from its rod, upside down. */
export function hanging(side: Side, px: number): Canvas {
  const man = footballMan(TEAMS[side], 180);
  const line = [
    [-0.44, 0, 0],
    [0.44, 0, 0],
  ] as const;
  const rod = {
    mesh: tube(line as never, 0.05, 24),
    material: { colour: linear('#c9d4e6'), metal: 0.8, mirror: 0.6, rough: 0.14 },
  };
  return portrait([rod, { ...man, at: chain(turnY(Math.PI / 2), man.at!) }], px, { at: 0, fov: 15 });
}

function portrait(parts: Part[], px: number, view: { at: number; fov: number }): Canvas {
  const camera = buildCamera({ eye: [0, view.at + 0.3, 4], at: [0, view.at, 0], fov: view.fov, w: px, h: px });
  return render(buildModel(parts), camera, DAY, { fine: 3, rim: 0.3, ground: false }).canvas;
}
