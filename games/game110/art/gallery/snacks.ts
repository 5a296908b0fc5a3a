import { figure, HAIR, MOODS, type Mood, PEOPLE, type Pose, type Who } from '../../../../art/figures/index.ts';
import { Material } from '../../../../art/figures/render/materials.ts';
import type { Part } from '../../../../art/figures/render/part.ts';
import {
  circle,
  heart,
  panel,
  plate,
  polygon,
  roundRect,
  soften,
  solid,
  TONES,
  thingPicture,
} from '../../../../art/ui/index.ts';
import type { Frames } from './frame.ts';
import { centred, DENSITY } from './frame.ts';

/** A cook's tall hat. */
function toque(head: Part): void {
  head.group(Material.accessory);
  head.drum([0, 8, -1.4], [0, 21, -1.4], 14.2, 14.8, 1);
  for (const [x, z] of [
    [-8, 2],
    [8, 2],
    [0, -9],
    [0, 6],
  ] as const)
    head.ball([x, 25, z - 1.4], 9.4, 3);
}

const COOK: Who = {
  ...PEOPLE.bruno,
  style: HAIR.closeCut,
  hat: toque,
  accessory: '#ffffff',
  shirt: ['#ffffff', '#e8ecf6', '#e23b3b'],
  collar: '#e23b3b',
  shorts: ['#3a4470', '#3a4470'],
  cut: { sleeve: 46, legs: 60 },
  bulk: 1.15,
};
const KIDS: Record<'mia' | 'theo', Who> = {
  mia: { ...PEOPLE.mia, shirt: ['#7b53e0', '#ffd23c', '#ffffff'], shorts: ['#2c5fd0', '#2c5fd0'] },
  theo: { ...PEOPLE.theo, shirt: ['#19a974', '#ffffff', '#ffd23c'], shorts: ['#3a4470', '#3a4470'] },
};

/** A person from the head to the hips. The counter hides the legs. */
const person = (who: Who, pose: Pose, yaw: number, mood: Mood = MOODS.calm): Frames[string] => {
  const [w, h] = [240, 280];
  return {
    w: w * DENSITY,
    h: h * DENSITY,
    draw: () => figure({ pose, yaw, who, mood, px: 330, density: DENSITY, w: w / 330, h: h / 330, middle: [0, 132] }),
  };
};

const calm: Pose = { armL: { forward: 8, out: 14, elbow: 30 }, armR: { forward: 8, out: 14, elbow: 30 } };
/** One hand is at the mouth. */
const nibble = (elbow: number): Pose => ({
  spine: { bend: 6 },
  head: { nod: 4 },
  armL: { forward: 22, out: 12, elbow: 60 },
  armR: { forward: 58, out: 6, twist: -34, elbow },
  hands: { L: 'relax', R: 'grip' },
});
const reach: Pose = {
  spine: { bend: 12, twist: -10 },
  head: { nod: 10 },
  armL: { forward: 14, out: 12, elbow: 30 },
  armR: { forward: 52, out: 10, elbow: 22 },
  hands: { L: 'relax', R: 'open' },
};
const fists: Pose = {
  armL: { forward: 30, out: 50, elbow: 110, twist: -20 },
  armR: { forward: 30, out: 50, elbow: 110, twist: -20 },
  hands: 'fist',
};
const stirring = (out: number): Pose => ({
  armL: { forward: 40, out, elbow: 70 },
  armR: { forward: 44, out: out + 6, elbow: 64 },
  head: { nod: 8 },
});
const angry: Mood = { ...MOODS.effort, brow: 1.3, mouth: 0.7, smile: -0.7 };
const innocent: Mood = { ...MOODS.calm, lookX: 0.7, lookY: 0.5, browLift: 0.8 };
const munching: Mood = { ...MOODS.happy, mouth: 0.5 };

const otherHand = ({ armL, armR, hands, spine, ...pose }: Pose): Pose => ({
  ...pose,
  ...(armR ? { armL: armR } : {}),
  ...(armL ? { armR: armL } : {}),
  ...(typeof hands === 'object' ? { hands: { L: hands.R, R: hands.L } } : {}),
  ...(spine ? { spine: { ...spine, twist: -(spine.twist ?? 0) } } : {}),
});

/** A child that eats fries. It takes them with the hand that is nearer to them. */
const kid = (name: keyof typeof KIDS, yaw: number, way = (pose: Pose) => pose): Frames => ({
  [`${name}_calm`]: person(KIDS[name], calm, yaw, innocent),
  [`${name}_reach`]: person(KIDS[name], way(reach), yaw, MOODS.grin),
  [`${name}_eat`]: person(KIDS[name], way(nibble(138)), yaw, munching),
});

export const SNACKS: Frames = {
  cook_stir1: person(COOK, stirring(12), 176),
  cook_stir2: person(COOK, stirring(20), 188),
  cook_look: person(COOK, { ...calm, head: { turn: 6 } }, 6, { ...MOODS.focus, brow: 0.9, lidTilt: 8, eyes: 0.8 }),
  cook_angry: person(COOK, fists, 0, angry),
  ...kid('mia', 28, otherHand),
  ...kid('theo', -28),
  /** The counter, in front of all people. It is stretched to both sides of the screen. */
  counter: centred(60, 170, (paper) => {
    const front = { fill: ['#F0604A', '#C23A40', '#7A2040'], inkWidth: 0, edge: 6, shadow: 0 };
    solid(paper, roundRect(-10, 18, 80, 170, 0), front);
    solid(paper, roundRect(-10, 2, 80, 26, 0), {
      fill: ['#FFFFFF', '#C3CCE0', '#8A94B4'],
      inkWidth: 4,
      edge: 8,
      shadow: 0,
    });
  }),
  fries: centred(120, 110, (paper, at) => {
    for (let i = 0; i < 9; i++) {
      const lean = (i - 4) * 0.07;
      solid(paper, roundRect(-5.5, -60, 11, 66, 3), {
        at: at((i - 4) * 8.6, 6 + (i % 3) * 6, 1, lean),
        fill: ['#FFE98A', '#FFC93A', '#E89A1E'],
        inkWidth: 2.6,
        edge: 5,
        shadow: 0,
      });
    }
    solid(
      paper,
      soften(
        polygon([
          [-46, -6],
          [46, -6],
          [36, 46],
          [-36, 46],
        ]),
        6,
      ),
      {
        at: at(0, 0),
        fill: ['#FF7A5C', '#E23B3B', '#B02448'],
        depth: 4,
        inkWidth: 4,
        edge: 12,
        paint: (context) => {
          context.fillStyle = 'rgba(255,255,255,0.85)';
          for (const x of [-32, -2, 28]) context.fillRect(x - 7, -10, 12, 70);
        },
      },
    );
  }),
  warning: centred(84, 84, (paper, at) => {
    solid(
      paper,
      soften(
        polygon([
          [0, -36],
          [38, 30],
          [-38, 30],
        ]),
        6,
      ),
      { at: at(), fill: ['#FFE27A', '#FFB422'], depth: 4, inkWidth: 4, edge: 8 },
    );
    solid(paper, roundRect(-5, -14, 10, 24, 5), { at: at(), fill: '#3A2060', inkWidth: 0, edge: 3, shadow: 0 });
    solid(paper, circle(0, 19, 5.5), { at: at(), fill: '#3A2060', inkWidth: 0, edge: 3, shadow: 0 });
  }),
  heart: { w: 40 * DENSITY, h: 40 * DENSITY, draw: thingPicture(heart, 40 * DENSITY, 40 * DENSITY) },
  /**
   * The clock of the snack bar: a face that fills with colour from below, and two hands that turn around its middle.
   */
  dial: centred(100, 100, (paper, at) => {
    solid(paper, circle(0, 0, 43), {
      at: at(),
      fill: ['#FF9A8A', '#EF5350', '#B8344A'],
      depth: 4,
      inkWidth: 4,
      edge: 9,
    });
    solid(paper, circle(0, 0, 33), { at: at(), fill: ['#FFFDF4', '#F2E4C8'], inkWidth: 3, edge: 3, shadow: 0 });
  }),
  dialFill: centred(64, 64, (paper, at) => {
    const context = paper.at(at());
    context.fillStyle = 'rgba(239,83,80,0.55)';
    context.fill(circle(0, 0, 31));
  }),
  longHand: centred(12, 60, (paper, at) =>
    solid(paper, roundRect(-2.6, -27, 5.2, 30, 2.6), { at: at(), fill: '#3A2F63', inkWidth: 0, edge: 2, shadow: 0.2 }),
  ),
  shortHand: centred(14, 60, (paper, at) => {
    solid(paper, roundRect(-3.6, -18, 7.2, 21, 3.6), { at: at(), fill: '#E23B3B', inkWidth: 0, edge: 2, shadow: 0.2 });
    solid(paper, circle(0, 0, 5), { at: at(), fill: '#3A2F63', inkWidth: 0, edge: 3, shadow: 0 });
  }),
  ...Object.fromEntries(
    (
      [
        ['wonWindow', 'YUM!', TONES.green],
        ['caughtWindow', 'CAUGHT!', TONES.red],
        ['lateWindow', 'TOO LATE', TONES.amber],
      ] as const
    ).map(([name, title, tone]) => [
      name,
      centred(400, 330, (paper) => {
        panel(paper, [20, 44, 360, 256]);
        plate(paper, title, 200, 44, 270, 58, { tone });
      }),
    ]),
  ),
};
