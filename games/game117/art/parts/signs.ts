import {
  button,
  circle,
  coin,
  drawing,
  grow,
  ICONS,
  moved,
  type Path,
  type Point,
  polygon,
  polyline,
  roundRect,
  solid,
  stroke,
  TONES,
  union,
} from '../../../../art/ui/index.ts';

/** Icon of a motorbike for buttons, in a box of 100 × 100 units. */
export function bikeSign(): Path {
  const line = (width: number, ...points: Point[]) => stroke(polyline(points), width);
  const body = grow(
    polygon([
      [-40, -17],
      [-14, -9],
      [0, -19],
      [20, -19],
      [15, 2],
      [-4, 11],
      [-16, 1],
    ]),
    3.5,
  );
  return union(
    stroke(circle(-25, 17, 14), 9),
    stroke(circle(26, 17, 14), 9),
    body,
    line(8, [14, -27], [26, 17]),
    line(8, [6, -30], [17, -28]),
  );
}

/** Button for the daily bonus: a page of a calendar, on which the game writes the day, and a coin or a lock. */
export const calendar = (isOpen: boolean) =>
  drawing(160, 78, (paper) => {
    button(paper, 80, 36, { w: 148, h: 64 }, { tone: isOpen ? TONES.amber : TONES.grey, corner: 0.3 });
    solid(paper, roundRect(-22, -21, 44, 42, 6), {
      at: [33, 35],
      fill: ['#FFFFFF', '#FFF3D8'],
      inkWidth: 2.4,
      edge: 3,
    });
    solid(paper, roundRect(-22, -21, 44, 12, [6, 6, 0, 0]), {
      at: [33, 35],
      fill: isOpen ? ['#FF8A6A', '#DB3340'] : ['#8490A6', '#657089'],
      inkWidth: 0,
      edge: 2,
      shadow: 0,
    });
    if (isOpen) coin(paper, [106, 35, 0.52]);
    else
      solid(paper, moved(ICONS.lock(), 0, 0, 0.42), {
        at: [106, 34],
        fill: ['#FFFFFF', '#E4E9F1'],
        inkWidth: 2.4,
        edge: 3,
      });
  });
