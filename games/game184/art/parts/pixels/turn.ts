import { ballPicture } from './balls.ts';
import { line } from './letters.ts';
import { COLOUR } from './palette.ts';
import { Pixels } from './pixels.ts';

const ARROW = ['....Y...', '....YY..', 'YYYYYYY.', 'YYYYYYYY', 'yyyyyyy.', '....yy..', '....y...'];

/** A phone. It shows the pitch if it is held correctly. */
function phone(w: number, h: number, isPlayed: boolean): Pixels {
  const g = new Pixels(w, h);
  g.fill(1, 0, w - 2, h, COLOUR.j);
  g.fill(0, 1, w, h - 2, COLOUR.j);
  g.fill(1, 0, w - 2, 1, COLOUR.J);
  g.fill(1, h - 1, w - 2, 1, COLOUR.i);
  g.fill(2, 2, w - 4, h - 4, isPlayed ? COLOUR[2] : COLOUR.K);
  if (isPlayed) {
    for (let x = 2; x < w - 4; x += 8) g.fill(x, 2, 4, h - 4, COLOUR[3]);
    g.fill(w / 2 - 1, 2, 1, h - 4, COLOUR[5]);
    for (const x of [2, w - 3]) g.fill(x, h / 2 - 3, 1, 6, COLOUR.W);
    const ball = ballPicture(0);
    g.put(ball, (w - ball.w) / 2, (h - ball.h) / 2);
  }
  return g.outlined(COLOUR.k);
}

/** A sign that asks the player to turn the phone. */
export function turnSign(): Pixels {
  const g = new Pixels(72, 60);
  g.put(phone(15, 28, false), 3, 0);
  g.put(Pixels.from(ARROW).outlined(COLOUR.k), 21, 11);
  g.put(phone(36, 20, true), 33, 4);
  [line('TURN', 'broad', [COLOUR.Z, COLOUR.Y, COLOUR.y, COLOUR.A]), line('YOUR PHONE')].forEach((words, i) => {
    const text = words.outlined(COLOUR.k, true);
    g.put(text, (g.w - text.w) / 2, 37 + i * 11);
  });
  return g;
}
