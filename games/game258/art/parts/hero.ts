import { type Canvas, newCanvas } from '../../../../art/base/canvas.ts';
import { diveHigh, figure, inPlace, MOODS, PEOPLE, type Pose } from '../../../../art/figures/index.ts';
import { ball, football, rolled, stadium } from '../../../../art/world/index.ts';
import { around, blendOut, type Frame, onCanvas, widerFov } from '../../../../art/world/places/around.ts';

const W = 1120;
const H = 1400;
const FOV = 50;
const COARSE = 0.3;

export const KEEPER = {
  ...PEOPLE.rusty,
  shirt: ['#1f6bff', '#ffffff', '#ffd23c'],
  shorts: ['#ffffff', '#1f6bff'],
  socks: ['#1f6bff', '#ffffff'],
  gloves: ['#ffd23c', '#1d2236'],
} as const;

/** The keeper of player 2. */
export const FRIEND = { ...KEEPER, ...PEOPLE.zola };

/** A blurred stadium at night. The blur keeps it calm behind title and buttons. */
function stands({ beyondX, beyondY, k }: Frame): Canvas {
  const [w, h] = [(W + 2 * beyondX) * k, (H + 2 * beyondY) * k];
  // Draw the stadium with fewer pixels, because the blur hides the difference.
  const drawn = COARSE / k;
  const place = stadium(w * drawn, h * drawn, { night: true, fov: widerFov(FOV, h / (H * k)) });
  const [canvas, g] = newCanvas(w, h);
  g.filter = `blur(${11 * k}px)`;
  // Draw the stadium larger than the picture, because a blur fades towards the edges.
  const rim = 24 * k;
  g.drawImage(place.canvas, -rim, -rim, w + 2 * rim, h + 2 * rim);
  g.filter = 'none';
  g.fillStyle = 'rgba(14,16,60,.3)';
  g.fillRect(0, 0, w, h);
  return canvas;
}

export const STADIUM = { w: W, h: H, beyondX: 1000, beyondY: 260, draw: stands };
export const stadiumAround = (): Canvas => around(STADIUM);

/** The pose of a keeper in the air, with both hands at the ball and the face towards the viewer. */
const { holdL: _left, holdR: _right, ...flying } = inPlace(diveHigh.at(0.5)).pose;
const DIVE: Pose = {
  ...flying,
  head: { roll: 4, nod: -6 },
  armL: { out: 168, elbow: 6 },
  armR: { forward: -20, out: 160, elbow: 8 },
};

/** The background of the menu: a keeper dives for the ball in front of the stadium. */
export function hero(): Canvas {
  const canvas = blendOut(onCanvas(STADIUM), stadiumAround(), { sides: 120, ends: 160 });
  const g = canvas.getContext('2d');
  const [x, y, size] = [W / 2 - 46, 356, 410];
  const man = figure({ pose: DIVE, who: KEEPER, px: size, w: 1.8, h: 1.9, mood: MOODS.happy });
  g.shadowColor = 'rgba(4,8,40,.55)';
  g.shadowBlur = size * 0.06;
  g.shadowOffsetY = size * 0.05;
  g.drawImage(man, x - man.width / 2, y - man.height / 2);
  const r = size * 0.155;
  const caught = ball(football(), Math.round(r * 4), { rotation: rolled(0.4, 0.6), pitch: 10 });
  g.drawImage(caught, x + size * 0.53 - r, y - size * 0.65 - r, 2 * r, 2 * r);
  return canvas;
}
