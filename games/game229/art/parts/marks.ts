import { newCanvas } from '../../../../art/base/canvas.ts';
import { chance } from '../../../../art/base/chance.ts';
import { rgba } from '../../../../art/base/colour.ts';
import { TAU } from '../../../../art/base/maths.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { drawing, ICONS, INK, solid, TONES } from '../../../../art/ui/index.ts';
import { flyingArrow } from '../../../../art/world/props/archery/arrows.ts';

/** The cross where an arrow has missed the target. */
export const missCross: Draw = drawing(59, 60, (paper) => {
  const { light, face, low, wall } = TONES.red;
  solid(paper, ICONS.close(), {
    at: [29.5, 28, 0.66],
    fill: [light, face, low],
    wall,
    inkWidth: 4.5,
    depth: 5,
    edge: 7,
    shadow: 0.3,
  });
});

/**
 * The arrow in the close view. Its steel point is visible only in flight, because a stuck arrow is drawn much smaller.
 */
export const pointedArrow: Draw = () => {
  const [w, h] = [25, 358];
  const canvas = flyingArrow(w, h);
  const g = canvas.getContext('2d');
  const x = w / 2;
  const long = 20;
  g.clearRect(0, 0, w, long);
  const cone = (wide: number, top: number) => {
    g.beginPath();
    g.moveTo(x, top);
    g.lineTo(x + wide, long);
    g.lineTo(x - wide, long);
    g.fill();
  };
  g.fillStyle = INK;
  cone(3.6, 0);
  const steel = g.createLinearGradient(x - 3, 0, x + 3, 0);
  steel.addColorStop(0, '#F4F8FF');
  steel.addColorStop(0.5, '#B9C6DC');
  steel.addColorStop(1, '#6F7FA4');
  g.fillStyle = steel;
  cone(2.6, 2.5);
  return canvas;
};

/**
 * The light around the last arrow of a level. The arrow's tip is at the upper edge. The game makes the light flicker.
 */
export const blazingArrow: Draw = () => {
  const [w, h] = [106, 360];
  const [canvas, g] = newCanvas(w, h);
  const x = w / 2;
  const glow = (colour: string, wide: number, strength: number) => {
    g.save();
    g.filter = `blur(${wide / 3}px)`;
    g.fillStyle = rgba(colour, strength);
    g.beginPath();
    g.moveTo(x, 6);
    g.quadraticCurveTo(x + wide, h * 0.45, x + wide * 0.7, h - 34);
    g.quadraticCurveTo(x, h - 10, x - wide * 0.7, h - 34);
    g.quadraticCurveTo(x - wide, h * 0.45, x, 6);
    g.fill();
    g.restore();
  };
  glow('#FF8A1F', 26, 0.55);
  glow('#FFD23C', 15, 0.8);
  glow('#FFFBE0', 6, 0.95);
  const random = chance('sparks');
  for (let i = 0; i < 46; i++) {
    const down = random();
    const y = 14 + down * (h - 40);
    const side = random.sign() * (5 + 34 * down);
    const r = random.range(0.8, 2.6);
    g.fillStyle = rgba(random() > 0.5 ? '#FFF6C4' : '#FFC93A', 1 - Math.abs(side) / 48);
    g.beginPath();
    g.arc(x + side, y, r, 0, TAU);
    g.fill();
  }
  return canvas;
};
