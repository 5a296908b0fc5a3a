import { meshOf, type Part } from '../../../../art/world/index.ts';
import { block, common, cut } from '../../../../art/world/mesh/distance.ts';
import { cycle, glow, inside, lay, line } from '../../../../art/world/paint.ts';
import type { Surface } from '../../../../art/world/surface.ts';
import type { BoardTheme, Edging } from './themes.ts';

/** A rectangle seen from above, in metres: its centre, half its width and half its height. */
export interface Area {
  x: number;
  z: number;
  w: number;
  h: number;
}

export const HEIGHT = 0.18;
const FOOT = -0.18;

const around =
  ({ x, z, w, h }: Area, round: number) =>
  (px: number, pz: number) =>
    block(px - x, 0, pz - z, w, 1, h, round);

/** A line along an edge: plain, stitched or shining. */
export function paintEdging(s: Surface, distance: number, along: number, look: Edging): void {
  const stitch = look.stitched ? inside(Math.abs(cycle(along, 0.11)) - 0.32, 0.08) : 1;
  const cover = line(distance, look.width, s.pixel) * stitch;
  lay(s.colour, look.colour, cover);
  if (look.shines) glow(s, look.colour, cover * 0.5 + Math.exp(-Math.abs(distance) * 26) * 0.16);
}

/**
 * A frame with openings and rounded edges. The grain runs along each rail, and the rails meet in mitre joints. `bar` is
 * half the width of the upright rail in the middle, if the frame has one.
 */
export function rails(theme: BoardTheme, outer: Area, openings: readonly Area[], bar = 0): Part {
  const outline = around(outer, 0.11);
  const holes = openings.map((area) => around(area, 0.04));
  const form = (x: number, y: number, z: number) => {
    const opening = Math.min(...holes.map((hole) => hole(x, z)));
    const middle = (HEIGHT + FOOT) / 2;
    return common(cut(outline(x, z), opening, 0.03), Math.abs(y - middle) - (HEIGHT - middle), 0.06);
  };
  const { x, z, w, h } = outer;
  const room = 0.06;
  return {
    mesh: meshOf(form, [x - w - room, FOOT - room, z - h - room], [x + w + room, HEIGHT + room, z + h + room], 0.022),
    material: {
      colour: [1, 1, 1],
      paint(s) {
        const [px, , pz] = s.local;
        const isUpright = w - Math.abs(px - x) < h - Math.abs(pz - z) || Math.abs(px - x) < bar;
        // Each rail gets another part of the grain, so that it looks like a separate piece.
        if (isUpright) theme.frame(s, pz + (px > x ? 7 : 0), px);
        else theme.frame(s, px + (pz > z ? 11 : 0), pz);
        if (theme.frameLine) paintEdging(s, outline(px, pz) + 0.075, isUpright ? pz : px, theme.frameLine);
      },
    },
  };
}
