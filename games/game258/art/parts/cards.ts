import { MOODS, portrait } from '../../../../art/figures/index.ts';
import type { Draw } from '../../../../art/recipe.ts';
import { badge, robot } from '../../../../art/ui/badge.ts';
import {
  buttonPicture,
  label,
  onButton,
  type Paper,
  type Place,
  polygon,
  star,
  TONES,
  type Tone,
} from '../../../../art/ui/index.ts';
import { FRIEND, KEEPER } from './hero.ts';

/** A large button with one player or two on it. */
export function playersCard(w: number, h: number, players: 1 | 2): Draw {
  const base = buttonPicture(w, h, { tone: TONES.green, corner: 0.16, border: 4 });
  const face = (who: typeof KEEPER | typeof FRIEND) => portrait({ who, mood: MOODS.happy, px: 400 });
  const middle = h * 0.43;
  return onButton(w, h, base, (paper) => {
    if (players === 1) badge(paper, [w / 2, middle, 1.75], TONES.blue, face(KEEPER));
    else {
      badge(paper, [w * 0.69, middle, 1.3], TONES.amber, face(FRIEND));
      badge(paper, [w * 0.31, middle, 1.3], TONES.blue, face(KEEPER));
    }
    label(paper, players === 1 ? '1 PLAYER' : '2 PLAYERS', w / 2, h * 0.79, { size: 44 });
  });
}

/** Eyelids that make the robot look grim. `grim` is between 0 and 1. */
function lids(paper: Paper, at: Place, grim: number): void {
  const g = paper.at(at);
  g.fillStyle = '#1f2757';
  for (const side of [-1, 1])
    g.fill(
      polygon([
        [side * 23, -16],
        [side * 23, -13],
        [side * 4, -13 + 9 * grim],
        [side * 4, -16],
      ]),
    );
}

/** The picture of a computer level: a robot with one to three stars. */
export function levelCard(paper: Paper, size: number, tone: Tone, stars: number): void {
  const u = size / 100;
  badge(paper, [size / 2, size * 0.47, u * 0.92], tone, (on, at) => {
    robot(on, at);
    if (stars > 1) lids(on, at, stars === 3 ? 1 : 0.35);
  });
  for (let i = 0; i < stars; i++) {
    const aside = i - (stars - 1) / 2;
    star(paper, [size / 2 + aside * 23 * u, (83 - Math.abs(aside) * 5) * u, 0.27 * u]);
  }
}
