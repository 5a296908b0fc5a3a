import { rgba } from '../base/colour.ts';
import { INK, label, type Paper, roundRect, solid, TONES } from '../ui/index.ts';

/** The strip behind one team of a pair, 300 × 22 units. `side`: 1 for the left team, −1 for the right one. */
export function pairMarker(paper: Paper, x: number, y: number, side: 1 | -1, own = false): void {
  const c = paper.at([x, y]);
  c.transform(side, 0, 0, 1, 0, 0);
  const { light, face } = TONES.amber;
  // The strip fades out towards the edge of the screen, where the buttons are.
  const fill = (colours: readonly string[], strength: number) => {
    const way = c.createLinearGradient(-150, 0, 40, 0);
    way.addColorStop(0, rgba(colours[0]!, 0));
    way.addColorStop(1, rgba(colours[1]!, strength));
    return way;
  };
  c.fillStyle = fill([INK, INK], 1);
  c.fill(roundRect(-152, -12, 304, 25, 8.5));
  c.fillStyle = own ? fill([face, light], 1) : fill(['#343a86', '#5358cf'], 1);
  c.fill(roundRect(-150, -10.5, 300, 21, 7));
}

export function scoreBox(paper: Paper, text: string, x: number, y: number): void {
  solid(paper, roundRect(-24, -11, 48, 22, 7), {
    at: [x, y],
    fill: ['#fff8e6', '#fbe8c4'],
    inkWidth: 2.4,
    edge: 3,
    shadow: 0.2,
  });
  label(paper, text, x, y + 0.5, {
    size: 14,
    face: ['#3c3da6', '#262473'],
    inkWidth: 0,
    depth: [0, 0],
    edge: 0.1,
    shine: 0,
  });
}
