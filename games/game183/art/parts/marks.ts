import type { Canvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, newPath, roundRect } from '../../../../art/ui/index.ts';
import { BALL } from './plan.ts';

const LIGHTS = { Ready: '#d9f2dc', Balls: '#ffd93c', Cue_Ball: '#ff5a48' } as const;

/** An arrow on the cloth in front of a pocket. It lights up when a ball drops. */
export const pocketMark = (state: keyof typeof LIGHTS): Draw =>
  drawing(32, 29, (paper) => {
    const g = paper.at();
    const lit = state !== 'Ready';
    if (lit) {
      g.shadowColor = LIGHTS[state];
      g.shadowBlur = 5 * paper.k;
    }
    g.globalAlpha = lit ? 1 : 0.34;
    g.fillStyle = LIGHTS[state];
    g.fill(newPath('M14 4.6 Q16 2.6 18 4.6 L28.6 18.4 Q30.6 22 26.6 21.6 L16 17 L5.4 21.6 Q1.4 22 3.4 18.4 Z'));
  });

/** Shows where the cue ball will be when it hits its target. */
export const ghostBall: Draw = drawing(BALL, BALL, (paper) => {
  const g = paper.at([BALL / 2, BALL / 2]);
  const ring = (r: number, width: number, colour: string) => {
    g.beginPath();
    g.arc(0, 0, r, 0, 7);
    g.lineWidth = width;
    g.strokeStyle = colour;
    g.stroke();
  };
  g.beginPath();
  g.arc(0, 0, 20, 0, 7);
  g.fillStyle = 'rgba(255,255,255,.2)';
  g.fill();
  ring(19.6, 4.6, 'rgba(6,20,40,.3)');
  ring(19.8, 3, '#ffffff');
});

/** Tiles for the lines of the shot: dashes for the cue ball, and a solid line for the struck ball. */
export function lineTile(kind: 'cue' | 'ball'): Canvas {
  const dash = drawing(16, 16, (paper) => {
    const g = paper.at();
    const [x, w] = kind === 'cue' ? [2, 10] : [-4, 24];
    g.fillStyle = 'rgba(6,20,40,.32)';
    g.fill(roundRect(x + 1, 6.6, w, 5, 2.5));
    g.fillStyle = kind === 'cue' ? '#ffffff' : '#ffe27a';
    g.fill(roundRect(x, 6, w, 4, 2));
  })();
  return dash as Canvas;
}

/** The shadow under a ball. It is a little to the lower right. */
export const ballShadow: Draw = drawing(72, 72, (paper) => {
  const g = paper.at([36, 36]);
  const soft = g.createRadialGradient(0, 0, 11, 0, 0, 34);
  soft.addColorStop(0, 'rgba(3,18,30,.72)');
  soft.addColorStop(1, 'rgba(3,18,30,0)');
  g.fillStyle = soft;
  g.fillRect(-36, -36, 72, 72);
});

/** Four arrows around the cue ball. They show that the player can move it. */
export const placingMark: Draw = drawing(120, 120, (paper) => {
  const g = paper.at([60, 60]);
  const arrow = newPath('M0 -52 L14 -36 Q15 -33 11 -33 L-11 -33 Q-15 -33 -14 -36 Z');
  for (let i = 0; i < 4; i++) {
    g.lineWidth = 7;
    g.lineJoin = 'round';
    g.strokeStyle = '#14305c';
    g.stroke(arrow);
    g.fillStyle = '#ffe14a';
    g.fill(arrow);
    g.rotate(Math.PI / 2);
  }
});
