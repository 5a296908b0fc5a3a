import { mix, rgba } from '../base/colour.ts';
import { TAU } from '../base/maths.ts';
import type { Draw } from '../recipe.ts';
import { hollow, SLOT } from './hollow.ts';
import { GOLD, INK } from './palette.ts';
import { fitted, type Paper, type Place } from './paper.ts';
import { circle, ellipse, grow, moved, newPath, type Path, type Point, polygon, roundRect, union } from './path.ts';
import { dished, MATERIAL } from './relief.ts';
import { solid } from './solid.ts';

// Things that games count. Each is about 100 units large, around its origin.

export function starShape(outer = 46, inner = 25, corner = 5): Path {
  const points = Array.from({ length: 10 }, (_, i): Point => {
    const angle = -TAU / 4 + (i * TAU) / 10;
    const r = i % 2 ? inner - corner * 1.05 : outer - corner * 1.75;
    return [r * Math.cos(angle), r * Math.sin(angle) + 3];
  });
  return grow(polygon(points), corner);
}

const heartShape = () =>
  newPath(
    'M0 38 C-14 28 -44 8 -44 -14 C-44 -32 -30 -39 -20 -39 C-10 -39 -3 -33 0 -26 C3 -33 10 -39 20 -39 C30 -39 44 -32 44 -14 C44 8 14 28 0 38 Z',
  );

/** A golden star, or an empty place for a star. */
export function star(paper: Paper, at: Place, won = true): void {
  if (!won) {
    solid(paper, starShape(), { at, fill: ['#4A50A8', '#3A3F92'], inkWidth: 5, edge: 3, shadow: 0.2 });
    hollow(paper, starShape(38, 20.5, 4), { ...SLOT, at, deep: 6 });
    return;
  }
  solid(paper, starShape(), {
    at,
    fill: GOLD,
    inkWidth: 5,
    depth: 5,
    wall: '#D0600F',
    edge: 13,
    high: 0.6,
    material: { ...MATERIAL.satin, shade: 0.75 },
    soft: 0.9,
    to: '#E8780F',
    after: (context) => {
      context.fillStyle = rgba('#FFFFFF', 0.9);
      context.fill(ellipse(-9, -17, 2.6, 7, 0.36));
      context.fill(circle(-14.5, -5.5, 2.3));
    },
  });
}

export function coin(paper: Paper, at: Place): void {
  solid(paper, circle(0, 0, 42), {
    at,
    fill: GOLD,
    inkWidth: 5,
    depth: 4,
    wall: '#C4570F',
    profile: dished(8, 5, 4, 9, 13),
    soft: 0.6,
    paint: (context) => {
      context.fillStyle = '#F08C1E';
      context.fill(circle(0, 0, 30));
    },
  });
  solid(paper, starShape(29, 15.5, 3), {
    at,
    fill: ['#FFFBDC', '#FFDD66'],
    inkWidth: 0,
    depth: 2.2,
    wall: '#D8741A',
    edge: 5,
    high: 0.6,
    shadow: 0,
    soft: 0.6,
  });
}

export function heart(paper: Paper, at: Place, full = true): void {
  const common = { at, inkWidth: 5, depth: 4 };
  if (full)
    solid(paper, heartShape(), {
      ...common,
      fill: ['#FF8D7A', '#F4453F', '#CE2745'],
      wall: '#8E1A3E',
      edge: 20,
      high: 0.75,
      material: { ...MATERIAL.gloss, gloss: 0.75 },
      soft: 0.9,
    });
  else
    solid(paper, heartShape(), {
      ...common,
      fill: ['#3B4174', '#2C315E'],
      wall: '#1F2350',
      edge: 8,
      high: 0.3,
      material: MATERIAL.matte,
    });
}

export function clock(paper: Paper, at: Place): void {
  const crown = union(roundRect(-9, -52, 18, 14, 4), moved(roundRect(-6, -50, 12, 14, 3), 0, 0, 1, 0.72));
  solid(paper, crown, { at, fill: ['#FFD34A', '#F08A1C'], inkWidth: 5, edge: 4 });
  solid(paper, circle(0, 2, 40), {
    at,
    fill: ['#FFD34A', '#F6951F'],
    inkWidth: 5,
    depth: 4,
    wall: '#B8500F',
    edge: 7,
    shadow: 0,
  });
  hollow(paper, circle(0, 2, 29), {
    at,
    fill: ['#FFFDF2', '#FBE9C8'],
    deep: 4,
    strength: 0.5,
    lip: '#FFE9A0',
  });
  const context = paper.at(at);
  context.lineCap = 'round';
  context.strokeStyle = INK;
  context.lineWidth = 6.5;
  context.stroke(newPath('M0 -15 L0 3 L12 10'));
}

/** A sparkle without an outline. */
export function spark(paper: Paper, at: Place, fill: readonly string[] = ['#FFFFFF', '#FFF0A0']): void {
  const points = Array.from({ length: 8 }, (_, i): Point => {
    const r = i % 2 ? 9 : 40;
    return [r * Math.cos((i * TAU) / 8), r * Math.sin((i * TAU) / 8)];
  });
  solid(paper, grow(polygon(points), 3), {
    at,
    fill,
    inkWidth: 0,
    edge: 8,
    high: 0.3,
    shadow: 0,
    material: { ...MATERIAL.matte, shade: 0.2 },
  });
}

/** One piece of confetti: a strip or a dot. */
export function confetti(paper: Paper, at: Place, colour: string, dot = false): void {
  solid(paper, dot ? circle(0, 0, 4.6) : roundRect(-6.4, -3.6, 12.8, 7.2, 1.6), {
    at,
    fill: [mix(colour, '#FFFFFF', 0.3), colour],
    inkWidth: 2.4,
    edge: 2,
    shadow: 0.15,
  });
}

/** A thing as a picture of w × h pixels, as large as the picture allows: `thingPicture(coin, 48, 48)`. */
export const thingPicture = (thing: (paper: Paper, at: Place) => void, w: number, h: number, turn = 0): Draw =>
  fitted(w, h, (paper) => thing(paper, [0, 0, 1, turn]));
