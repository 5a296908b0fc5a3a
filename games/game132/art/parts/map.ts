/*
 * Paints a framed world map in three layers: the panel with its blue board, a faint grid of
 * meridians and parallels, and the land on top. Grid and coasts both go through `place`, so they
 * stay aligned when the projection changes. The clip to the inside of the frame holds for the grid
 * and the land, and ends with the restore.
 */
import type { Draw } from '../../../../art/recipe.ts';
import {
  cut,
  drawing,
  newPath,
  type Path,
  type Point,
  panel,
  roundRect,
  solid,
  together,
} from '../../../../art/ui/index.ts';
import { CASPIAN_SEA, CONTINENTS } from './continents.ts';

const [WIDTH, HEIGHT] = [619, 387];

/** Map projection. It is stretched in height, so that each cup's marker lies in its part of the world. */
function place(longitude: number, latitude: number): Point {
  const angle = (latitude * Math.PI) / 180;
  // Mercator's formula: it is 0 at the equator and grows without limit towards the poles, so
  // latitudes must stay well inside ±90. Latitude 45 gives about 0.881, so y = 233 - 0.881 * 120,
  // about 127.
  const north = Math.log(Math.tan(Math.PI / 4 + angle / 2));
  return [WIDTH / 2 + (longitude - 17) * 1.68, 233 - north * 120];
}

/** A closed curve that rounds every corner of the coast. */
function rounded(coast: readonly number[]): Path {
  const points: Point[] = [];
  for (let i = 0; i < coast.length; i += 2) points.push(place(coast[i], coast[i + 1]));
  const path = newPath();
  points.forEach(([x, y], i) => {
    const [nextX, nextY] = points[(i + 1) % points.length];
    const [lastX, lastY] = points.at(i - 1)!;
    // The curve starts halfway between the last point and the first. Each corner is only a control
    // point and each curve ends at the next midpoint, so the last one ends exactly here.
    if (!i) path.moveTo((lastX + x) / 2, (lastY + y) / 2);
    path.quadraticCurveTo(x, y, (x + nextX) / 2, (y + nextY) / 2);
  });
  path.closePath();
  return path;
}

/**
 * The Caspian Sea is cut out of the land, so that the board and the grid show through it.
 */
const land = () => cut(together(Object.values(CONTINENTS).map(rounded)), rounded(CASPIAN_SEA));

export const map: Draw = drawing(WIDTH, HEIGHT, (paper) => {
  panel(paper, [6, 6, WIDTH - 12, HEIGHT - 20], {
    corner: 24,
    frameWidth: 9,
    board: ['#7FD4FF', '#3AA3EC'],
    shadow: 0,
  });
  const sea = roundRect(15, 15, WIDTH - 30, HEIGHT - 38, 18);
  const context = paper.at();
  context.save();
  context.clip(sea);
  context.strokeStyle = 'rgba(255,255,255,.16)';
  context.lineWidth = 1.6;
  context.beginPath();
  for (let longitude = -150; longitude <= 180; longitude += 30) {
    const [x] = place(longitude, 0);
    context.moveTo(x, 0);
    context.lineTo(x, HEIGHT);
  }
  for (const latitude of [-45, -23.5, 0, 23.5, 45, 62]) {
    const [, y] = place(0, latitude);
    context.moveTo(0, y);
    context.lineTo(WIDTH, y);
  }
  context.stroke();
  solid(paper, land(), {
    fill: ['#C6EC7A', '#8FD455', '#5FB947'],
    ink: '#2273C4',
    inkWidth: 1.8,
    depth: 2.6,
    wall: '#3A8A4A',
    edge: 3,
    high: 0.6,
    shadow: 0,
  });
  context.restore();
});
