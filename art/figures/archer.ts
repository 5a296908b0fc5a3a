import { add3, cross, mix3, scale3, sub3, unit3, type Vec3 } from '../base/maths.ts';
import { bare } from './anatomy.ts';
import { closeHand } from './close-hand.ts';
import { Material } from './materials.ts';
import { Model } from './model.ts';
import { Part } from './part.ts';
import { handFrame } from './reach.ts';

/** The grip of the bow. */
const GRIP: Vec3 = [-7.5, -8.5, -64];
/** Along the bow, slightly tilted. */
const UP = unit3([0.27, 1, 0.03]);
const SIDE = unit3(cross(UP, [0, 0, 1]));

/** An archer's hands and bow as the archer sees them; `draw` 0 to 1. The eye is at 0, 0, 0 and looks along −z. */
export function archer(draw = 1): Model {
  const model = new Model();
  const nock = mix3([-3, -3.5, -54], [7, -9.6, -38], draw);
  bow(model, nock, 4 + draw * 7);
  arrow(model, nock);
  bowArm(model);
  stringArm(model, nock);
  return model;
}

const onBow = (along: number, towardsUs = 0): Vec3 => add3(add3(GRIP, scale3(UP, along)), [0, 0, towardsUs]);

/** A handle, two limbs that bend towards us, and the string. */
function bow(model: Model, nock: Vec3, bend: number): void {
  model.group(Material.accessory);
  model.chain([onBow(-15), onBow(-6, 1.6), onBow(0), onBow(6, 1.4), onBow(17)], [1.5, 1.9, 1.6, 2, 1.5], 1.2);
  for (const k of [1, -1]) {
    const limb = [
      onBow(k * 15),
      onBow(k * 26, 0.5),
      onBow(k * 38, 2.2),
      onBow(k * 49, bend * 0.72),
      onBow(k * 57, bend * 1.15),
      onBow(k * 62, bend),
    ];
    model.group(Material.wood).chain(limb, [1.5, 1.45, 1.3, 1.1, 0.9, 0.7], 0.3);
    model.group(Material.band).drum(onBow(k * 14), onBow(k * 17), 1.9, 1.8, 0.3);
    model.group(Material.string).cone(limb.at(-1)!, nock, 0.28, 0.22);
  }
}

function arrow(model: Model, nock: Vec3): void {
  const rest = add3(onBow(6.2), scale3(SIDE, -1.7));
  const along = unit3(sub3(rest, nock));
  const on = (t: number) => add3(nock, scale3(along, t));
  const head = add3(rest, scale3(along, 9));
  const across = unit3(cross(along, [0, 1, 0]));
  const over = cross(across, along);
  model.group(Material.string).cone(nock, head, 0.42, 0.42);
  model.group(Material.metal).cone(head, add3(head, scale3(along, 4)), 0.95, 0.1);
  for (const degrees of [90, 210, 330]) {
    const angle = (degrees * Math.PI) / 180;
    const out = add3(scale3(across, Math.cos(angle)), scale3(over, Math.sin(angle)));
    const vane = { o: add3(on(5.2), scale3(out, 0.9)), x: cross(along, out), y: out, z: along };
    model.group(Material.feather).oval(vane, [0, 0, 0], [0.16, 1.25, 3.6]);
  }
  model.group(Material.band).cone(nock, on(1.4), 0.62, 0.5);
}

function bowArm(model: Model): void {
  const wrist = handFrame(add3(GRIP, [-3.3, -0.6, 7.6]), [0.02, 0.04, -1], [1, -0.1, 0], 1);
  const hand = new Part(model, wrist, 1, -1);
  const thumb = { out: 20, in: 44, bend: -4, tip: 22 };
  closeHand(hand, { bends: [52, 78, 50], spread: 1, thick: 1.12, thumb, spot: bare });
  const elbow: Vec3 = [-30, -42, -28];
  const on = (t: number) => mix3(wrist.o, elbow, t);
  model.group(Material.skin, bare).cone(hand.point(0, 1, 0), elbow, 2.8, 6.2);
  model.group(Material.cuff, () => [0, 0, 0]).drum(on(0.24), on(0.72), 4.3, 6.3, 0.5);
  for (const t of [0.34, 0.5, 0.64])
    model.group(Material.band).drum(on(t), on(t + 0.045), 3.95 + t * 3.3, 4 + t * 3.3, 0.3);
}

/** Three fingers hooked round the string, the thumb tucked away. */
function stringArm(model: Model, nock: Vec3): void {
  const turned = new Part(model, handFrame([0, 0, 0], [-0.68, 0.12, -0.72], [-0.7, -0.12, 0.7], -1));
  const wrist = { ...turned.frame, o: sub3(nock, turned.direction(2.3, -11.6, 0.6)) };
  const hand = new Part(model, wrist);
  closeHand(hand, {
    bends: [
      [26, 84, 50],
      [22, 86, 52],
      [24, 84, 52],
      [62, 80, 60],
    ],
    spread: 2,
    thick: 0.95,
    thumb: { out: 8, in: 30, bend: 2, tip: 34, thick: 0.84, nail: true },
    blend: 0.35,
    spot: (_x, y, z) => (y < -9.2 && z > -3.2 ? [0, 0, 1, Material.glove] : bare()), // finger tab
  });
  const elbow = add3(wrist.o, [15, -15, 9]);
  const on = (t: number) => mix3(wrist.o, elbow, t);
  model.group(Material.skin, bare).cone(hand.point(0, 1, 0), elbow, 2.8, 5.4);
  model.group(Material.sleeve, () => [0, 0.3, 0]).drum(on(0.5), on(1.3), 5, 7.4, 0.8);
  model.group(Material.sleeve, () => [0, 0.95, 0]).drum(on(0.46), on(0.56), 5.2, 5.4, 0.5);
}
