import { type Canvas, newCanvas } from '../../base/canvas.ts';
import { add3, mix3, scale3, sub3, unit3, type Vec3 } from '../../base/maths.ts';
import { bare } from '../body/anatomy.ts';
import { closeHand } from '../body/close-hand.ts';
import { handFrame } from '../body/reach.ts';
import { frame, turnX } from '../render/frame.ts';
import { render } from '../render/march.ts';
import { Material, type MaterialId } from '../render/materials.ts';
import { Join, Model, type Spot } from '../render/model.ts';
import { paint } from '../render/paint.ts';
import { Part } from '../render/part.ts';
import type { Who } from '../who.ts';

// The bow as its archer sees it: upright, and so tall that a game shows only a part of it. Positions are in pixels of
// the finished picture, relative to the point at which the archer aims: x to the right, y down.

/** Pixels per unit of a figure, which is about a centimetre. */
const UNIT = 11;
const AXIS = 248;
const at = (x: number, y: number, z = 0): Vec3 => [(x - AXIS) / UNIT, -y / UNIT, z];

/** The section that a picture shows. */
export type Cut = readonly [x: number, y: number, w: number, h: number];

function shoot(model: Model, who: Who, [x, y, w, h]: Cut, fine = 3): Canvas {
  const camera = { at: at(x + w / 2, y + h / 2), scale: UNIT * fine };
  const surface = render(model, w * fine, h * fine, camera, { reach: 6, coarse: fine });
  return paint(surface, who, { fine, line: 1.9, innerLine: 1.2, step: 1.6 });
}

/** Upper and lower end of each part of the bow, as y coordinates. */
const TIPS = [-1126, 1419] as const;
const RISER = [-318, 610] as const;
const GRIP = [168, 306] as const;

/** Colours of a bow's limb: white with three bands. `t` is 0 at the riser and 1 at the tip. */
const limbSpot = (t: number): Spot =>
  (t > 0.1 && t < 0.13) || (t > 0.15 && t < 0.165) || (t > 0.62 && t < 0.64) ? [0, 0, 0, Material.band] : [0, 0, 0];

function limb(model: Model, from: number, tip: number): void {
  const length = tip - from;
  const along = (p: Vec3) => (-p[1] * UNIT - from) / length;
  model.group(Material.string, (p) => limbSpot(along(p)));
  const steps = 7;
  const bend = (t: number): Vec3 => at(AXIS, from + length * t, 1.5 * Math.sin(t * Math.PI) - t * 2);
  for (let i = 0; i < steps; i++) {
    const a = i / steps;
    const b = (i + 1) / steps;
    model.cone(bend(a), bend(b), 1.9 - a * 1.05, 1.9 - b * 1.05, 0.4);
  }
  // The bolt that holds the limb, and the notch for the string.
  const out = Math.sign(length);
  model.group(Material.metal).drum(at(AXIS, from + out * 6, 2.2), at(AXIS, from + out * 6, 3.1), 1.15, 1.05, 0.2);
  model.group(Material.accessory).ball(at(AXIS, tip - out * 8, 0), 1.05);
}

/** The riser, the metal middle part of the bow: it has openings, a wooden grip, and a shelf for the arrow. */
function riser(model: Model): void {
  const [top, low] = RISER;
  // Two white bars and a yellow one across the metal.
  const mark = ([x, y]: Vec3): Spot => {
    const down = -y * UNIT + x * 9;
    if ((down > 28 && down < 37) || (down > 46 && down < 55)) return [0, 0, 0, Material.trim];
    return down > 64 && down < 73 ? [0, 0, 0, Material.band] : [0, 0, 0];
  };
  model.group(Material.accessory, mark);
  const spine: [number, number, number][] = [
    [top, 0, 1.9],
    [top + 60, 0, 2.2],
    [-120, 0.15, 2.15],
    [60, 0.2, 1.95],
    [180, 0.1, 1.7],
    [320, 0.1, 1.8],
    [420, 0.1, 2.1],
    [low - 60, 0, 2.2],
    [low, 0, 1.9],
  ];
  model.chain(
    spine.map(([y, x]) => at(AXIS + x * UNIT, y)),
    spine.map(([, , r]) => r),
  );
  const window = (from: number, to: number, r: number) =>
    model.cone(at(AXIS + 3, from, 2), at(AXIS + 3, to, 2), r, r * 0.8, 0.5, Join.cut);
  window(-244, -190, 0.8);
  window(-156, -52, 0.95);
  window(430, 520, 0.85);
  // The shelf sticks out to the left, below the arrow.
  model.group(Material.metal).cone(at(AXIS - 12, 126, 2.2), at(AXIS - 31, 123, 2.4), 0.42, 0.34);
  model.group(Material.band).drum(at(AXIS, 112, 0), at(AXIS, 124, 0), 2.15, 2.1, 0.3);
  const [gripTop, gripLow] = GRIP;
  model.group(Material.wood);
  model.chain(
    [at(AXIS, gripTop - 14, 0.4), at(AXIS, (gripTop + gripLow) / 2, 0.9), at(AXIS, gripLow + 18, 0.4)],
    [1.9, 2.3, 2.1],
    1,
  );
}

/** The archer's left hand from behind, with its fingers around the grip. The arm comes from below. */
function hand(model: Model): void {
  const wrist = handFrame(at(AXIS - 34, 292, 8), [0.3, 0.5, -0.8], [0.9, -0.1, 0.35], 1);
  const part = new Part(model, wrist, 0.9, -1);
  const thumb = { out: 20, in: 40, bend: 4, tip: 50 };
  closeHand(part, { bends: [50, 80, 56], spread: 1, thick: 1.08, thumb, spot: bare });
  const elbow = at(AXIS + 6, 1500, 22);
  const on = (t: number) => mix3(wrist.o, elbow, t);
  model.chain([part.point(0, -0.6, 0), on(0.05), elbow], [2.7, 2.75, 4.8], 2.2);
  // A leather guard protects the arm from the string. Its laces face the archer.
  const from = on(0.09);
  const to = on(0.34);
  const length = to[1] - from[1];
  const guard = ([x, y]: Vec3): Spot => {
    const t = (y - from[1]) / length;
    const u = (x - from[0] - (to[0] - from[0]) * t) / (3.5 + 0.8 * t);
    if (t < 0.035 || t > 0.965) return [0, 0, 1];
    const zigzag = Math.abs(((((t * 7) % 1) + 1) % 1) - 0.5) * 2 - 0.5;
    const lace = Math.min(Math.abs(u - 0.1 - zigzag * 0.5), Math.abs(u - 0.1 + zigzag * 0.5));
    if (lace < 0.065 && Math.abs(u - 0.1) < 0.27) return [0, 0, 0, Material.string];
    return [0, 0, Math.abs(Math.abs(u - 0.1) - 0.36) < 0.045 ? 1 : 0];
  };
  model.group(Material.cuff, guard).drum(from, to, 3.5, 4.3, 0.5);
  model.group(Material.sleeve, () => [0, 0.3, 0]).drum(on(0.46), on(1), 4.6, 5.3, 0.5);
  model.group(Material.sleeve, () => [0, 0.95, 0]).drum(on(0.445), on(0.475), 4.85, 4.85, 0.35);
}

/** Draws bow, hand and arm. For a bow in several pictures, a game calls this once for each section. */
export function heldBow(who: Who, cut: Cut, fine = 3): Canvas {
  const model = new Model();
  riser(model);
  limb(model, RISER[0] + 22, TIPS[0]);
  limb(model, RISER[1] - 22, TIPS[1]);
  hand(model);
  return shoot(model, who, cut, fine);
}

/** The arrow on the string, seen from behind: the tip is far away at the upper left, the feathers are close. */
export function nockedArrow(
  who: Who,
  cut: Cut,
  from: readonly [number, number],
  to: readonly [number, number],
  fine = 3,
): Canvas {
  const model = new Model();
  const tip = at(...from);
  const nock = at(...to);
  const on = (t: number) => mix3(tip, nock, t);
  const thick = (t: number) => 0.3 + t * t * 0.62;
  const steps = 8;
  model.group(Material.string);
  for (let i = 0; i < steps; i++) {
    const a = 0.07 + (0.9 * i) / steps;
    const b = 0.07 + (0.9 * (i + 1)) / steps;
    model.cone(on(a), on(b), thick(a), thick(b), 0.1);
  }
  model.group(Material.metal).cone(on(0.085), on(0), 0.46, 0.08);
  // Each archer's arrows have their own painted rings, so that people can tell them apart.
  const ring = (t: number, wide: number, material: MaterialId) =>
    model.group(material).cone(on(t), on(t + wide), thick(t) + 0.05, thick(t + wide) + 0.05);
  ring(0.2, 0.014, Material.band);
  ring(0.235, 0.04, Material.feather);
  ring(0.295, 0.014, Material.band);
  ring(0.6, 0.015, Material.band);
  vanes(model, tip, nock);
  model.group(Material.band).cone(on(0.955), on(1), thick(1) + 0.1, thick(1) - 0.1);
  return shoot(model, who, cut, fine);
}

/** Two feathers at the sides and one towards the viewer. They are low at the front and high at the back. */
function vanes(model: Model, tip: Vec3, nock: Vec3): void {
  const y = unit3(sub3(nock, tip));
  const side: Vec3 = [-y[1], y[0], 0];
  const middle = mix3(tip, nock, 0.83);
  const place = (out: number, along: number, near = 0): Vec3 =>
    add3(middle, add3(scale3(side, out), add3(scale3(y, along), [0, 0, near])));
  const way = (out: number, along: number) => add3(scale3(side, out), scale3(y, along));
  for (const out of [1, -1]) {
    const f = { o: place(out * 1.35, 0, 0.1), x: side, y, z: [0, 0, 1] as Vec3 };
    model.group(Material.feather).box(f, [0, 0, 0], [1.35, 5.2, 0.24], 0.2);
    model.trim(place(out * 2.6, -0.6), way(out, -0.42), 0.5);
    model.trim(place(out * 0.4, 4), way(-out * 0.5, 1), 0.3);
  }
  const f = { o: place(0.1, 0.2, 1.5), x: side, y, z: [0, 0, 1] as Vec3 };
  model.group(Material.trim).box(f, [0, 0, 0], [0.24, 4.6, 0.5], 0.2);
}

/** Radius of the sight's ring in pixels. A target 50 m away just fills the ring, and a closer one is larger than it. */
const SIGHT = 55;

/** The sight: a ring around the point at which the archer aims, on a bar that is screwed to the bow. */
export function sight(who: Who, cut: Cut, fine = 3): Canvas {
  const model = new Model();
  const ring = turnX({ ...frame(), o: at(0, 0) }, 90);
  // The ring is dark, because it must stand out from all colours of the target.
  model.group(Material.boot, () => [0, 0, 0]).ring(ring, [0, 0, 0], SIGHT / UNIT, SIGHT / UNIT, 0.27);
  model.group(Material.metal).cone(at(SIGHT + 2, 0), at(190, 0), 0.5, 0.5);
  model.group(Material.boot, () => [0, 0, 0]).drum(at(SIGHT + 2, 0), at(SIGHT + 20, 0), 0.95, 0.95, 0.25);
  model.group(Material.band).drum(at(94, 0), at(102, 0), 0.85, 0.85, 0.2);
  model.group(Material.accessory).drum(at(118, 0), at(152, 0), 1.75, 1.75, 0.35);
  model.group(Material.metal).drum(at(135, -26, 0.4), at(135, -12, 0.4), 0.9, 0.9, 0.2);
  const picture = shoot(model, who, cut, fine);
  const [canvas, g] = newCanvas(picture.width, picture.height);
  const x = -cut[0];
  const y = -cut[1];
  glass(g, x, y, SIGHT - 1);
  g.drawImage(picture, 0, 0);
  return canvas;
}

function glass(g: ReturnType<typeof newCanvas>[1], x: number, y: number, r: number): void {
  const fill = g.createLinearGradient(x - r, y - r, x + r, y + r);
  fill.addColorStop(0, 'rgba(255,255,255,.26)');
  fill.addColorStop(0.36, 'rgba(200,235,255,.05)');
  fill.addColorStop(1, 'rgba(120,190,255,.12)');
  g.fillStyle = fill;
  g.beginPath();
  g.arc(x, y, r, 0, 7);
  g.fill();
  const mark = (width: number, colour: string) => {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.lineCap = 'round';
    g.beginPath();
    for (let i = 0; i < 4; i++) {
      const c = Math.cos((i * Math.PI) / 2);
      const s = Math.sin((i * Math.PI) / 2);
      g.moveTo(x + c * (r - 1), y + s * (r - 1));
      g.lineTo(x + c * (r - 17), y + s * (r - 17));
    }
    g.stroke();
  };
  mark(4.6, 'rgba(26,29,66,.8)');
  mark(2, '#ffffff');
  g.fillStyle = 'rgba(26,29,66,.8)';
  g.beginPath();
  g.arc(x, y, 4.4, 0, 7);
  g.fill();
  g.fillStyle = '#7dff4a';
  g.beginPath();
  g.arc(x, y, 2.7, 0, 7);
  g.fill();
}
