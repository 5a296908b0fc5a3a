import type { Context } from '../../base/canvas.ts';
import { add3, scale3, unit3, type Vec3 } from '../../base/maths.ts';
import type { Pose } from '../body/pose.ts';
import { skeleton } from '../body/skeleton.ts';
import { direction } from '../render/frame.ts';
import type { Movement } from './movement.ts';

/**
 * How a figure is seen in a picture: its spot on the ground, pixels per unit, and degrees by which the camera looks
 * down and the figure is turned.
 */
interface Sight {
  foot: readonly [x: number, y: number];
  scale: number;
  above: number;
  yaw: number;
}

/** Position of a point in the picture. The point is relative to `foot`: x right, y up, z towards the viewer. */
export function seenAt([x, y, z]: Vec3, { foot, scale, above }: Sight): [number, number] {
  const tilt = (above * Math.PI) / 180;
  return [foot[0] + x * scale, foot[1] - (y * Math.cos(tilt) - z * Math.sin(tilt)) * scale];
}

/** Position of a point on the bat, `along` units from the lower hand. */
function onBat(pose: Pose, along: number, yaw: number): Vec3 {
  const { root, hips } = skeleton(pose, yaw);
  const { at, along: way } = pose.props!.bat!;
  return add3(hips.o, direction(root, ...add3(at, scale3(unit3(way), along))));
}

/** Draws the white trail of a swung bat. It shows the last `length` units of time and fades towards its end. */
export function drawBatTrail(c: Context, swing: Movement, time: number, sight: Sight, length = 2): void {
  const steps = 28;
  const rows = Array.from({ length: steps + 1 }, (_, i) => {
    const pose = swing.at(time - (i / steps) * length);
    return [30, 75].map((along) => seenAt(onBat(pose, along, sight.yaw), sight));
  });
  c.save();
  for (let i = 0; i < steps; i++) {
    const [[a, b], [d, e]] = [rows[i]!, rows[i + 1]!] as [[number, number][], [number, number][]];
    const fill = c.createLinearGradient(...a!, ...b!);
    const strength = (1 - i / steps) ** 1.2 * 0.85;
    fill.addColorStop(0, 'rgba(255,255,255,0)');
    fill.addColorStop(0.75, `rgba(255,250,225,${strength * 0.7})`);
    fill.addColorStop(1, `rgba(255,255,255,${strength})`);
    c.fillStyle = fill;
    c.beginPath();
    c.moveTo(...a!);
    c.lineTo(...b!);
    c.lineTo(...e!);
    c.lineTo(...d!);
    c.fill();
  }
  c.restore();
}
