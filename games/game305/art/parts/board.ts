import { rgba } from '../../../../art/base/colour.ts';
import { cut, drawing, ellipse, newPath, type Paper, polygon, roundRect, solid } from '../../../../art/ui/index.ts';
import { halfRing, type Ring } from './ring.ts';

export const BOARD = { w: 430, h: 300 };

/** The ring has the same place on the board as in the rules of the game. */
const RING: Ring = { x: BOARD.w / 2, y: BOARD.h / 2 + 51.8, rx: 78.4, ry: 6.6, iron: 7.7 };

const RED = '#F4472A';

/**
 * The plate is white, so that it stands out from the dark hall, and the ball from the plate. Its frame and target are
 * red.
 */
function plate(paper: Paper): void {
  const face = roundRect(8, 24, 414, 244, 16);
  solid(paper, face, {
    fill: ['#FFFFFF', '#E6EDFB'],
    inkWidth: 0,
    depth: 7,
    wall: '#8C9BCB',
    edge: 5,
    high: 0.6,
    shadow: 0.5,
    to: '#9FB0E0',
    paint: (context) => {
      context.fillStyle = RED;
      context.fill(cut(roundRect(17, 33, 396, 226, 10), roundRect(27, 43, 376, 206, 5)));
      context.fill(cut(roundRect(142, 100, 146, 102, 6), roundRect(152, 110, 126, 82, 2)));
    },
    after: (context) => {
      // Reflections of the hall's lamps in the polished plate.
      context.fillStyle = rgba('#FFFFFF', 0.4);
      for (const [x, width] of [
        [64, 42],
        [118, 14],
      ] as const) {
        context.fill(
          polygon([
            [x + 60, 0],
            [x + 60 + width, 0],
            [x + width - 60, 290],
            [x - 60, 290],
          ]),
        );
      }
    },
  });
  // Soft padding along the lower edge.
  solid(paper, roundRect(4, 252, 422, 27, 13), {
    fill: ['#4F9BFF', '#1F6BFF', '#1A4FD0'],
    inkWidth: 0,
    depth: 5,
    wall: '#16358F',
    edge: 10,
    high: 0.8,
    shadow: 0.45,
  });
}

/** The bracket that holds the ring, and the shadow of both on the board. */
function mount(paper: Paper): void {
  const { x, y, rx, ry } = RING;
  const context = paper.at();
  context.save();
  context.filter = `blur(${3 * paper.k}px)`;
  context.strokeStyle = rgba('#0B0E33', 0.3);
  context.lineWidth = 8;
  context.stroke(ellipse(x + 9, y + 16, rx * 0.97, ry));
  context.restore();
  solid(paper, roundRect(x - 27, y - 14, 54, 34, 7), {
    fill: ['#FF8A45', '#F2410F', '#C9310C'],
    inkWidth: 0,
    depth: 3,
    wall: '#8E2208',
    edge: 6,
    shadow: 0.35,
  });
  const bolts = newPath();
  for (const side of [-17, 17]) bolts.addPath(ellipse(x + side, y + 10, 3, 3));
  context.fillStyle = '#FFD9BC';
  paper.at().fill(bolts);
}

/** The picture includes the back half of the ring, so that the ball is drawn between this half and the front half. */
export const board = drawing(BOARD.w, BOARD.h, (paper) => {
  plate(paper);
  mount(paper);
  halfRing(paper, RING, 'back');
});
