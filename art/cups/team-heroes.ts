import { type Canvas, newCanvas } from '../base/canvas.ts';
import { beaten, cheering } from '../figures/feelings.ts';
import { geometry } from '../figures/figure.ts';
import { MOODS, type Mood, type Pose, shadow, type Who } from '../figures/index.ts';
import { type KitLayers, kitLayers, NUMBERED } from '../figures/kit-layers.ts';
import { type AtlasFrame, atlas, type Recipe } from '../recipe.ts';

/** Size of the picture, height of a person in it, and distance from the feet to the lower edge. In pixels. */
const SIZE = { w: 300, h: 420, px: 352, foot: 15 };
/** Scale of the pictures of clothes. They are smaller, because clothes have few details. */
const CLOTH = 0.7;
/** The body has the proportions of a figure 150 px high. They include a larger head, which players look at most. */
const BUILD = 150;

/** One player in a pose, in layers: the body with its shadow, and white clothes that games colour. */
function inLayers(name: string, who: Who, pose: Pose, mood: Mood): Record<string, AtlasFrame> {
  let made: { shape: ReturnType<typeof geometry>; layers: KitLayers } | undefined;
  const layer = (pick: (layers: KitLayers) => Canvas, fine = CLOTH): AtlasFrame => ({
    w: SIZE.w * fine,
    h: SIZE.h * fine,
    draw() {
      if (!made) {
        const shape = geometry({
          ...{ pose, mood, who, yaw: 14, px: BUILD, density: SIZE.px / BUILD },
          ...{ w: 1, h: 1.4, middle: [0, 104] },
        });
        made = { shape, layers: kitLayers(shape, who) };
      }
      const { foot, joints } = made.shape;
      const [canvas, c] = newCanvas(SIZE.w * fine, SIZE.h * fine);
      c.scale(fine, fine);
      const [x, y] = [SIZE.w / 2, SIZE.h - SIZE.foot];
      if (fine === 1) shadow(c, joints, x, y, SIZE.px, 0.5);
      c.drawImage(pick(made.layers), x - foot[0], y - foot[1]);
      return canvas;
    },
    tolerance: 3,
  });
  return {
    [name]: layer((all) => all.body(), 1),
    [`${name}shirt`]: layer((all) => all.shirt()),
    [`${name}shorts`]: layer((all) => all.shorts()),
    ...Object.fromEntries(
      NUMBERED.map((_, i) => [`${name}stripes/${String(i).padStart(2, '0')}`, layer((all) => all.stripes(i))]),
    ),
  };
}

/**
 * The hero of a team: sad after a lost cup, cheering after a won one. Each is 150 × 210 units. The game colours the
 * kit.
 */
export function teamHeroes(person: Who): Recipe {
  const who = { ...person, socks: ['#ffffff', '#c9d0e8'] } satisfies Who;
  return atlas({
    file: 'images/heroes.webp',
    quality: 86,
    frames: {
      ...inLayers('beaten', who, beaten, MOODS.sad),
      ...inLayers('glad', who, cheering, MOODS.happy),
    },
  });
}
