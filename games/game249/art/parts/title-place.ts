import { type Canvas, type Context, newCanvas } from '../../../../art/base/canvas.ts';
import { softShadow } from '../../../../art/base/shadow.ts';
import { freeBoot, freeHead } from '../../../../art/figures/free-head.ts';
import { MOODS } from '../../../../art/figures/index.ts';
import { ball, football } from '../../../../art/world/index.ts';
import type { Frame } from '../../../../art/world/places/around.ts';
import { LOOKS, playerOf } from './clubs.ts';
import { ground } from './stage.ts';

/** Players of two clubs, face to face: the middle and the size of the head, and the angle of the boot in radians. */
const RIVALS = [
  { club: 8, x: 206, y: 282, size: 180, swing: -0.5, left: true },
  { club: 0, x: 600, y: 282, size: 180, swing: 0.5, left: false },
] as const;
const BALL = { x: 312, y: 402, size: 60 };

/** The background of the title: the ground, strongly blurred. */
export const titleGround = (frame: Frame): Canvas => farGround(frame, false, 'rgba(20,40,120,.16)');

/**
 * The background of the choice of clubs and the table: the ground at night, dark enough for white letters everywhere.
 */
export const menuGround = (frame: Frame): Canvas => farGround(frame, true, 'rgba(18,24,92,.5)');

function farGround(frame: Frame, night: boolean, veil: string): Canvas {
  const place = ground(frame, night);
  const { width: w, height: h } = place;
  const [canvas, g] = newCanvas(w, h);
  const blur = 3.4 * frame.k;
  g.filter = `blur(${blur}px)`;
  // A blurred picture fades at its edges. Draw it larger, so that they are cut off.
  g.drawImage(place, -3 * blur, -3 * blur, w + 6 * blur, h + 6 * blur);
  g.filter = 'none';
  g.fillStyle = veil;
  g.fillRect(0, 0, w, h);
  return canvas;
}

/** The background of the title with two players in front of it. */
export function titlePlace(frame: Frame): Canvas {
  const canvas = titleGround(frame);
  const g = canvas.getContext('2d');
  const { k, beyondX, beyondY } = frame;
  g.scale(k, k);
  g.translate(beyondX, beyondY);
  for (const rival of RIVALS) player(g, rival, k);
  const { x, y, size } = BALL;
  const picture = ball(football(), Math.round(size * k));
  const place = [x - size / 2, y - size / 2, size, size] as const;
  softShadow(g, picture, place, { dy: 12 });
  g.drawImage(picture, ...place);
  return canvas;
}

function player(g: Context, { club, x, y, size, swing, left }: (typeof RIVALS)[number], density: number): void {
  const who = playerOf(LOOKS[club]!);
  const drawn = freeHead({ who, mood: MOODS.happy, size, density, yaw: left ? 30 : -30 });
  const place = [x - size / 2, y - size / 2, size, size] as const;
  softShadow(g, drawn, place);
  const [w, h] = [size * 0.6, size * 0.84];
  const boot = freeBoot({ who, w, h, density, yaw: left ? 74 : -74, outline: size / 50 });
  g.save();
  g.translate(x, y);
  g.rotate(swing);
  g.drawImage(boot, -w / 2, 0, w, h);
  g.restore();
  g.drawImage(drawn, ...place);
}
