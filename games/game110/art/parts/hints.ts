import { pointingHand } from '../../../../art/figures/own-eyes/pointing-hand.ts';
import type { Who } from '../../../../art/figures/who.ts';
import type { AtlasFrame } from '../../../../art/recipe.ts';
import { ellipse, moved, polygon, roundRect, solid, union } from '../../../../art/ui/index.ts';
import { drawn, frame } from './frame.ts';

const GLOVES: Who = { gloves: ['#fff6e6', '#2e9df2'] };

export const pointer = (w: number, h: number): AtlasFrame =>
  frame(w, h, (width, height) => () => pointingHand(width, height, GLOVES, 3));

/** A computer mouse, for hints to players who use one. */
export const mouse = (w: number, h: number): AtlasFrame =>
  drawn(w, h, (paper) => {
    const middle = w / 2;
    solid(paper, ellipse(middle, h / 2, w * 0.4, h * 0.44), {
      fill: ['#FFFFFF', '#E4E6FF', '#AEB4E0'],
      wall: '#5C62A8',
      depth: 4,
      inkWidth: 4,
      edge: 9,
      paint: (context) => {
        context.fillStyle = '#2E9DF2';
        context.fillRect(0, 0, middle, h * 0.42);
        context.fillStyle = '#1A1D42';
        context.fillRect(middle - 1.5, 0, 3, h * 0.42);
        context.fillRect(0, h * 0.42, w, 3);
      },
    });
    solid(paper, roundRect(middle - 5, h * 0.16, 10, 20, 5), { fill: '#FFC23C', inkWidth: 2.5, edge: 3, shadow: 0 });
  });

/** An arrow that points in the direction of `angle`. */
export const arrowTo = (w: number, h: number, angle: number): AtlasFrame =>
  drawn(w, h, (paper) => {
    const head = polygon([
      [0, -20],
      [24, 0],
      [0, 20],
    ]);
    const arrow = union(head, roundRect(-24, -8, 26, 16, 3));
    solid(paper, moved(arrow, 0, 0, 1, angle), {
      at: [w / 2, h / 2 - 2, 0.9],
      fill: ['#FFF2A6', '#FFD23C', '#FFA820'],
      wall: '#C9620F',
      depth: 3,
      inkWidth: 4,
      edge: 5,
    });
  });
