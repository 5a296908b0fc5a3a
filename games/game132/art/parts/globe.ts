import type { Draw } from '../../../../art/recipe.ts';
import {
  circle,
  drawing,
  grow,
  MESSAGE,
  newPath,
  type Paper,
  type Path,
  type Point,
  polygon,
  solid,
  sphere,
  together,
  word,
} from '../../../../art/ui/index.ts';
import { CONTINENTS } from './continents.ts';

const RADIAN = Math.PI / 180;
/** Longitude and latitude of the middle of the visible side, in degrees. */
const [LONGITUDE, LATITUDE] = [8, 24];

/** The visible land. Points on the far side are moved to the rim of the globe, where they don't show. */
function land(r: number): Path {
  const tilt = LATITUDE * RADIAN;
  return together(
    Object.values(CONTINENTS).flatMap((coast) => {
      const points: Point[] = [];
      let seen = false;
      for (let i = 0; i < coast.length; i += 2) {
        const east = (coast[i] - LONGITUDE) * RADIAN;
        const north = coast[i + 1] * RADIAN;
        const x = Math.cos(north) * Math.sin(east);
        const y = Math.cos(tilt) * Math.sin(north) - Math.sin(tilt) * Math.cos(north) * Math.cos(east);
        const near = Math.sin(tilt) * Math.sin(north) + Math.cos(tilt) * Math.cos(north) * Math.cos(east);
        const scale = near < 0 ? r / Math.max(0.01, Math.hypot(x, y)) : r;
        if (near > 0) seen = true;
        points.push([x * scale, -y * scale]);
      }
      return seen ? [polygon(points)] : [];
    }),
  );
}

function globe(paper: Paper, x: number, y: number, r: number): void {
  sphere(paper, [x, y], r, {
    fill: ['#A6E6FF', '#3FA7F2', '#1F62C8'],
    bounce: '#7FE0FF',
    inkWidth: 4,
    paint: (context) => {
      context.save();
      context.clip(circle(0, 0, r));
      context.translate(0, 1.6);
      context.fillStyle = '#2E8A4A';
      context.fill(land(r));
      context.translate(0, -1.6);
      context.fillStyle = '#8FD455';
      context.fill(land(r));
      context.restore();
    },
  });
}

/** The folded end of the ribbon on one side. */
const ribbonEnd = (side: number): Path =>
  grow(
    polygon([
      [side * 78, -9],
      [side * 111, -9],
      [side * 101, 6],
      [side * 111, 21],
      [side * 78, 21],
    ]),
    1.5,
  );

/** The globe with "WORLD TOUR" on a ribbon. */
export const globeLogo: Draw = drawing(240, 118, (paper) => {
  globe(paper, 120, 41, 36);
  const at = [120, 62] as const;
  for (const side of [-1, 1])
    solid(paper, ribbonEnd(side), { at: [...at], fill: ['#DB3340', '#A41F3C'], inkWidth: 3.4, edge: 3, shadow: 0 });
  const band = newPath('M-94 -14 Q0 -24 94 -14 L94 14 Q0 4 -94 14 Z');
  solid(paper, grow(band, 2), {
    at: [...at],
    fill: ['#FF8A6A', '#F4513F', '#DB3340'],
    wall: '#8E1A3E',
    inkWidth: 3.6,
    depth: 3,
    edge: 4,
    shadow: 0.25,
  });
  word(paper, 'WORLD TOUR', 120, 67, {
    size: 30,
    track: 1.4,
    face: MESSAGE.win.face,
    warp: (width) => (x, y) => {
      const u = (x / width - 0.5) * 2;
      return [x, y + 9 * u * u - 4.5 + 3];
    },
    body: ['#8E1A3E', '#6E1433'],
    keyWidth: 0,
    inkWidth: 2.4,
    depth: [0, 1.6],
    edge: 2.4,
    shadow: 0,
  });
});
