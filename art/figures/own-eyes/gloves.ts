import type { Vec3 } from '../../base/maths.ts';
import { closeHand } from '../body/close-hand.ts';
import { handFrame } from '../body/reach.ts';
import { Material } from '../render/materials.ts';
import { Model, type Spot } from '../render/model.ts';
import { Part, type Side } from '../render/part.ts';

interface Gloves {
  /** Degrees between the fingers. */
  spread?: number;
  /** Half the distance between the hands. */
  gap?: number;
  /** Moves both hands. */
  reach?: [x: number, y: number];
  distance?: number;
  /** Position of the right elbow. `false` draws gloves without arms. */
  elbow?: Vec3 | false;
  bends?: [number, number, number];
}

/**
 * A goalkeeper's gloves as the keeper sees them: both are raised, with their backs to the eye.
 * The eye is at the origin and looks along −z.
 */
export function gloves(o: Gloves = {}): Model {
  const { spread = 8, gap = 14.5, reach = [0, 0], distance = 46, bends = [8, 13, 10] } = o;
  const { elbow = [gap + 13, -44, 24 - distance] } = o;
  const model = new Model();
  for (const side of [1, -1] as const) {
    const x = -side; // the right hand is on the right
    const place: Vec3 = [x * gap + reach[0], reach[1] - 12, -distance];
    const palm = handFrame(place, [-x * 0.1, 1, -0.22], [-x * 0.22, -0.1, -1], side);
    const hand = new Part(model, palm, 1, -side as Side);
    const style = { bends, spread, thick: 1.4, long: 1.14, thumb: { out: 44, in: 6, bend: 8 }, blend: 0.5 };
    closeHand(hand, { ...style, material: Material.glove, spot: gloveSpot });
    model.group(Material.cuff, () => [0, 0, 0]);
    hand.drum([0, 0.8, 0], [0, 7.5, 0], 4.3, 4.9, 0.9);
    model.group(Material.cuff, () => [0, 0, 1]);
    hand.drum([0, 1.9, 0], [0, 4.6, 0], 4.75, 4.95, 0.5);
    model.group(Material.palm); // the strap's tab
    hand.box([-4.6, 3.2, 0.2], [0.7, 1, 2.1], 0.4);
    if (elbow) sleeve(hand, [x * elbow[0], elbow[1], elbow[2]]);
    else {
      // Without arms, the dark inside of the cuff is visible.
      model.group(Material.sleeve, () => [0, 0.95, 0]);
      hand.drum([0, 6, 0], [0, 8.3, 0], 4.5, 4.2, 0.5);
    }
  }
  return model;
}

function sleeve(hand: Part, elbow: Vec3): void {
  hand.model.group(
    Material.sleeve,
    (p) => {
      const y = hand.local(p)[1];
      return [0, y > 7 && y < 11.5 ? 0.95 : 0.3, 0];
    },
    (p) => {
      const [, y, z] = hand.local(p);
      return 0.28 * Math.sin(y * 0.75 + z * 0.5);
    },
  );
  hand.model.cone(hand.point(0, 7.2, 0), elbow, 4.4, 7.4);
}

/** Marks on the back of a glove: a pad with a zigzag pattern, and bands across the fingers. */
function gloveSpot(x: number, y: number, z: number): Spot {
  if (x > 0.9) return [0, 0, 0, Material.palm];
  const along = -y;
  const aside = Math.abs(z - 0.2);
  if (along > 3 && along < 9.2 && aside < 4.2 - Math.abs(along - 6.4) * 0.5)
    return [0, 0, Math.abs(((along + aside * 0.7) % 2.2) - 1.1) < 0.42 ? 0 : 1];
  return [0, 0, (along > 11.2 && along < 12.2) || (along > 14.6 && along < 15.4) ? 1 : 0];
}
