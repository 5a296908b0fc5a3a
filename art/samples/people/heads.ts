import { type Canvas, type Context, flipped } from '../../base/canvas.ts';
import {
  figure,
  freeBoot,
  freeHead,
  HAIR,
  HATS,
  MOODS,
  PEOPLE,
  portrait,
  stand,
  type Who,
} from '../../figures/index.ts';
import { board, K, SKY } from './board.ts';

const PERSONS = Object.values(PEOPLE);
const COLOURS = ['#e8731f', '#2c1b17', '#ffc93c', '#b3261e', '#7a3fe0', '#12c7a6', '#4a2b1a'];

/** All hairstyles and hats from the front, from behind and from the side. */
export const hair = (): Canvas =>
  board(780, 330, SKY, (c) => {
    const looks: Who[] = [
      ...Object.values(HAIR).map((style, i) => ({ style, hair: COLOURS[i % COLOURS.length]! })),
      ...Object.values(HATS).map((hat, i) => ({
        style: HAIR.closeCut,
        hat,
        hair: COLOURS[i % COLOURS.length]!,
        accessory: '#2353c4',
        band: '#ffd02a',
      })),
    ];
    for (const [i, who] of looks.entries())
      for (const [j, yaw] of [20, 180, 100].entries()) {
        const [x, y] = [(i % 14) * 55, Math.floor(i / 14) * 165 + j * 54];
        const drawn = figure({ pose: stand, yaw, who, px: 110, density: K, w: 0.5, h: 0.5, middle: [0, 158] });
        c.drawImage(drawn, x * K, y * K);
      }
  });

export const portraits = (): Canvas =>
  board(780, 120, '#4c53b4', (c) => {
    for (const [i, who] of PERSONS.entries()) {
      const mood = Object.values(MOODS)[i % Object.values(MOODS).length]!;
      c.drawImage(
        portrait({ who: { ...who, shirt: ['#2358dc', '#ffffff'] }, mood, px: 62 * K }),
        (4 + i * 64) * K,
        34 * K,
      );
    }
  });

const mirrored = (c: Context, picture: Canvas, x: number, y: number) => {
  c.save();
  c.translate(x + picture.width, y);
  c.scale(-1, 1);
  c.drawImage(picture, 0, 0);
  c.restore();
};

/**
 * Heads of the arcade games with their boots. The lower row is mirrored as in the games, but its light still comes from
 * the left.
 */
export const arcade = (): Canvas =>
  board(780, 144, SKY, (c) => {
    for (const [i, who] of PERSONS.entries())
      for (const j of [0, 1]) {
        const [x, y] = [(6 + i * 64) * K, (4 + j * 70) * K];
        const boot = freeBoot({ who: { ...who, boots: ['#2358dc', '#ffffff'] }, density: K });
        c.drawImage(boot, x + 15 * K, y + 25 * K);
        const head = { who, mood: j ? MOODS.sad : MOODS.happy, density: K };
        if (!j) c.drawImage(freeHead(head), x, y);
        else mirrored(c, flipped(freeHead({ ...head, yaw: 30 })), x, y);
      }
  });
