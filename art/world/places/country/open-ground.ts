import { type Canvas, type Context, newCanvas, shrinkTo } from '../../../base/canvas.ts';
import { chance } from '../../../base/chance.ts';
import { linear, rgba } from '../../../base/colour.ts';
import { clamp, smooth, type Vec3 } from '../../../base/maths.ts';
import { layeredNoise, noise } from '../../../base/noise.ts';
import { DAY } from '../../light.ts';
import { grass } from '../../materials.ts';
import { emptyMesh, joinRows, type Mesh } from '../../mesh/mesh.ts';
import { lay } from '../../paint.ts';
import { type TreeKind, tree } from '../../props/trees/tree.ts';
import { buildCamera, type Camera } from '../../renderer/camera.ts';
import { buildModel, type Part } from '../../renderer/model.ts';
import { render } from '../../renderer/render.ts';
import type { Material } from '../../surface.ts';
import type { Place } from '../place.ts';
import type { Land } from './land.ts';
import { panorama } from './panorama.ts';

// A meadow with trees, paths and houses in front of the panorama of a country. All lengths are metres.

/** Height of the ground at a point. It rises and falls gently. */
export const rise = (x: number, z: number) =>
  1.5 * (layeredNoise(x * 0.018 + 5, z * 0.018, 2, 2) - 0.5) * smooth(-14, -50, z);

const DEEP = 330;
function ground(): Mesh {
  const m = emptyMesh();
  const across = 60;
  const along = 60;
  for (let a = 0; a <= across; a++)
    for (let b = 0; b <= along; b++) {
      const x = (a / across - 0.5) * 420;
      const z = 12 - (b / along) ** 1.6 * DEEP;
      m.points.push(x, rise(x, z), z);
      const e = 0.5;
      const n: Vec3 = [rise(x - e, z) - rise(x + e, z), 2 * e, rise(x, z - e) - rise(x, z + e)];
      const k = 1 / Math.hypot(...n);
      m.normals.push(n[0] * k, n[1] * k, n[2] * k);
      m.uv.push(a / across, b / along);
    }
  joinRows(m, 0, across + 1, along + 1, true);
  return m;
}

const GRAVEL = linear('#e6d3a8');

function meadow({ lawn, haze, clear }: Land, path: OpenGround['path']): Material {
  const mown = grass({ stripe: 0, light: lawn[0], dark: lawn[1] });
  const [light, air] = [linear(lawn[0]), linear(haze)];
  return {
    colour: [1, 1, 1],
    paint(s) {
      const [x, , z] = s.place;
      mown(s, x, z);
      lay(s.colour, light, smooth(0.35, 0.7, layeredNoise(x * 0.05, z * 0.09, 1, 4)) * 0.6);
      if (path) {
        const ragged = path(x, z) + (noise(x * 2.4, z * 2.4) - 0.5) * 0.3;
        lay(s.colour, GRAVEL, smooth(0.12 + s.pixel, -0.12 - s.pixel, ragged));
      }
      lay(s.colour, air, clamp((-z - 30) / clear) * 4);
    },
  };
}

export interface Planted {
  kind: TreeKind;
  x: number;
  z: number;
  /** In metres. */
  height: number;
  seed?: number;
}

/** Position of the tree's foot in its picture, and the share of the picture's height that the tree fills. */
const FOOT = { x: 0.42, y: 0.915, full: 0.88 };

/** Draws trees as flat pictures on the ground, from the farthest to the nearest. Far trees fade into the haze. */
class Planter {
  private readonly pictures = new Map<string, Canvas>();
  private readonly kinds: TreeKind[] = [];

  constructor(
    private readonly g: Context,
    private readonly camera: Camera,
    private readonly land: Land,
  ) {}

  private picture(kind: TreeKind, seed: number): Canvas {
    if (!this.kinds.includes(kind)) this.kinds.push(kind);
    const name = `${this.kinds.indexOf(kind)} ${seed}`;
    let picture = this.pictures.get(name);
    if (!picture) this.pictures.set(name, (picture = tree(300, 340, { kind, seed, above: 0.08, fine: 3 })));
    return picture;
  }

  plant(trees: readonly Planted[]): void {
    const { g, camera, land } = this;
    for (const { kind, x, z, height, seed = 1 } of [...trees].sort((a, b) => a.z - b.z)) {
      const at = camera.project(x, rise(x, z), z);
      const picture = this.picture(kind, seed);
      const h = (height * at.scale) / FOOT.full;
      const w = (h * picture.width) / picture.height;
      if (h < 2 || at.x + w < 0 || at.x - w > camera.w) continue;
      const [hazed, c] = newCanvas(w, h);
      c.drawImage(shrinkTo(picture, Math.ceil(w), Math.ceil(h)), 0, 0);
      c.globalCompositeOperation = 'source-atop';
      c.fillStyle = rgba(land.haze, clamp((-z - 14) / 260, 0, 0.55));
      c.fillRect(0, 0, w, h);
      g.drawImage(hazed, at.x - FOOT.x * w, at.y - FOOT.y * h);
    }
  }
}

/** Woods on both sides of the view. The middle stays free, so that the sky and the country are visible. */
function woods({ trees, wooded }: Land): Planted[] {
  const r = chance('woods');
  return Array.from({ length: Math.round(520 * wooded) }, (): Planted => {
    const side = r.sign();
    const z = -70 - r() * 80;
    return {
      ...r.pick(trees),
      x: Math.sign(side) * (0.1 + Math.abs(side) ** 0.8 * 0.9) * -z * 0.95,
      z,
      height: r.range(8, 14),
    };
  });
}

interface OpenGround {
  /** Height of the horizon in the picture, as a share of the picture's height from the top. */
  horizon?: number;
  /** Metres from the ground to the eye. */
  eye?: number;
  fov?: number;
  fine?: number;
  trees?: readonly Planted[];
  things?: readonly Part[];
  /** A gravel path: metres from a point (x, z) to the edge of the path, negative on the path. */
  path?: (x: number, z: number) => number;
}

/** Trees with a smaller z are farther away than all things. */
const FAR = -48;

export function openGround(w: number, h: number, land: Land, options: OpenGround = {}): Place {
  const { horizon = 0.6, eye = 3.4, fov = 40, fine = 3, trees = [], things = [], path } = options;
  const camera = buildCamera({ eye: [0, eye, 6], at: [0, eye, 0], fov, w, h, middle: [0.5, horizon] });
  const [canvas, g] = newCanvas(w, h);
  // The panorama of the country ends where the meadow begins.
  const end = Math.ceil(camera.project(0, 0, 12 - DEEP).y) + 2;
  g.drawImage(panorama(w, end, land, { density: h / 768, fine: 1 }), 0, 0);
  const meadowPart: Part = { mesh: ground(), material: meadow(land, path) };
  const scene = render(buildModel([meadowPart, ...things]), camera, DAY, {
    fine,
    skyMaps: 30,
    sunSize: 2048,
    sunMaps: 9,
  });
  g.drawImage(scene.canvas, 0, 0);
  // The things are drawn again between the woods and the near trees. Their shadows are already on the ground.
  const all = [...woods(land), ...trees];
  const planter = new Planter(g, camera, land);
  planter.plant(all.filter((t) => t.z < FAR));
  if (things.length) g.drawImage(render(buildModel(things), camera, DAY, { fine, skyMaps: 40 }).canvas, 0, 0);
  planter.plant(all.filter((t) => t.z >= FAR));
  return { canvas, camera };
}
