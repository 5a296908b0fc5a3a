import type { Draw } from '../../../../art/recipe.ts';
import {
  circle,
  drawing,
  hollow,
  INK,
  label,
  moved,
  newPath,
  type Paper,
  roundRect,
  solid,
  stroke,
  TONES,
  type Tone,
} from '../../../../art/ui/index.ts';

const SLOT = { fill: ['#1b2052', '#2f3576'], shade: '#05061c', strength: 0.9, deep: 3.5, lip: '#9aa0f4' };

/** A tray with round hollows for balls. `balls` contains their x coordinates, and `y` is the same for all. */
function tray(paper: Paper, w: number, h: number, tone: Tone, balls: readonly number[], y: number): void {
  const { light, face, low, wall } = tone;
  solid(paper, roundRect(5, 4, w - 10, h - 17, (h - 17) / 2), {
    fill: [light, face, low],
    wall,
    depth: 6,
    inkWidth: 4,
    edge: 8,
    high: 0.75,
    shadow: 0.35,
  });
  for (const x of balls) hollow(paper, circle(x, y, 24), SLOT);
}

/** A cross that marks a foul. It is as large as the hollow around it. */
const CROSS = stroke(newPath('M-8.5 -8.5 L8.5 8.5 M8.5 -8.5 L-8.5 8.5'), 7.5);

/** Measures of a panel. `first` and `y` are the place of its first hollow, and `step` the distance between two. */
export const PANEL = { w: 502, h: 102, type: [49, 44], indicator: [25, 77], first: 117, step: 56, y: 43 } as const;

/** The panel of a side. Frame 1 is golden, and is shown while it is that side's turn. */
export const playerPanel = (mirrored: boolean, turn: boolean): Draw =>
  drawing(PANEL.w, PANEL.h, (paper) => {
    const place = (x: number) => (mirrored ? PANEL.w - x : x);
    const slots = Array.from({ length: 7 }, (_, i) => place(PANEL.first + i * PANEL.step));
    tray(paper, PANEL.w, PANEL.h, turn ? TONES.amber : TONES.indigo, slots, PANEL.y);
    const { light, face, low, wall } = mirrored ? TONES.red : TONES.blue;
    solid(paper, circle(place(49), 44, 29), { fill: [light, face, low], wall, inkWidth: 3.5, edge: 6, shadow: 0 });
    solid(paper, circle(place(25), 77, 21), { fill: ['#fff8e6', '#f3dcae'], inkWidth: 3, edge: 3, shadow: 0.2 });
  });

/** The text on a side's round badge, which says who plays. */
export const SIGN = { w: 54, h: 32 };
export const playerSign = (text: string): Draw =>
  drawing(SIGN.w, SIGN.h, (paper) => {
    const size = text.length > 2 ? 25 : 33;
    label(paper, text, SIGN.w / 2, SIGN.h / 2 - 0.4, { size, inkWidth: 2.4, depth: [0, 1.2] });
  });

/** A small ball that shows whether a side plays the solid or the striped balls. */
export const GROUP = 38;
export const groupSign = (striped: boolean): Draw =>
  drawing(GROUP, GROUP, (paper) => {
    const ball = circle(GROUP / 2, GROUP / 2, 15);
    solid(paper, ball, {
      fill: striped ? '#fff8ea' : '#f4513f',
      inkWidth: 2.4,
      edge: 6,
      shadow: 0,
      paint: (g) => {
        if (!striped) return;
        g.fillStyle = '#f4513f';
        g.fillRect(0, 11.5, GROUP, 15);
      },
    });
  });

/** The tray of the game against the clock. */
export const longTray: Draw = drawing(826, 68, (paper) => {
  const slots = Array.from({ length: 14 }, (_, i) => 49 + i * 56);
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(5, 4, 816, 54, 27), { fill: [light, face, low], wall, depth: 5, inkWidth: 4, edge: 8 });
  for (const x of slots) hollow(paper, circle(x, 32, 23), SLOT);
});

/** A slot behind the tray, for the black ball. This ball must be potted last. */
export const blackSlot: Draw = drawing(68, 68, (paper) => {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, circle(34, 31, 27), { fill: [light, face, low], wall, depth: 5, inkWidth: 4, edge: 8 });
  hollow(paper, circle(34, 32, 23), SLOT);
});

export const clockPlate: Draw = drawing(488, 68, (paper) => {
  const { light, face, low, wall } = TONES.amber;
  solid(paper, roundRect(5, 4, 478, 54, 27), { fill: [light, face, low], wall, depth: 5, inkWidth: 4, edge: 8 });
  hollow(paper, roundRect(16, 12, 456, 38, 19), SLOT);
});

/** The frame around the ten bars of the gauge. The lowest bar is 302 pixels below its upper edge. */
export const forceFrame: Draw = drawing(168, 350, (paper) => {
  const { light, face, low, wall } = TONES.indigo;
  solid(paper, roundRect(6, 5, 156, 332, 26), {
    fill: [light, face, low],
    wall,
    depth: 6,
    inkWidth: 4,
    edge: 8,
    high: 0.75,
  });
  hollow(paper, roundRect(16, 15, 136, 312, 18), { ...SLOT, deep: 5 });
});

const HEAT = {
  low: ['#c2ff7a', '#5fd23e', '#2fa03a'],
  middle: ['#fff3a0', '#ffc42a', '#f8931a'],
  high: ['#ffb08a', '#f4513f', '#d0303c'],
};

/** One of ten bars that show the strength of the shot. */
export const forceBar = (heat?: keyof typeof HEAT): Draw =>
  drawing(120, 18, (paper) => {
    const shape = roundRect(3, 2.5, 114, 12, 6);
    if (!heat) {
      const g = paper.at();
      g.fillStyle = INK;
      g.fill(roundRect(0.5, 0.5, 119, 16.5, 8));
      hollow(paper, shape, { ...SLOT, fill: ['#262b66', '#3a4088'], deep: 2 });
      return;
    }
    solid(paper, shape, {
      fill: HEAT[heat],
      inkWidth: 2.5,
      edge: 4,
      high: 0.8,
      depth: 1.5,
      wall: HEAT[heat][2],
      shadow: 0,
    });
  });

/** The fouls of a side: crosses in three hollows, under the side's panel. */
export const FOULS = { w: 185, h: 62 };
export const foulMarks = (count: number): Draw =>
  drawing(
    FOULS.w,
    FOULS.h,
    (paper) => {
      const { light, face, low, wall } = TONES.indigo;
      solid(paper, roundRect(5, 4, 138, 37, 18), {
        fill: [light, face, low],
        wall,
        depth: 4,
        inkWidth: 3.5,
        edge: 6,
        shadow: 0.3,
      });
      for (const i of [0, 1, 2]) {
        const x = 34 + i * 40;
        hollow(paper, circle(x, 22.5, 14), SLOT);
        if (i >= count) continue;
        const { light, face, low } = TONES.red;
        solid(paper, moved(CROSS, x, 22.5), { fill: [light, face, low], inkWidth: 2.6, edge: 3, shadow: 0 });
      }
    },
    1.25,
  );
