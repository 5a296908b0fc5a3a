import type { Canvas } from '../../../../art/base/canvas.ts';
import type { Draw } from '../../../../art/recipe.ts';
import {
  capsule,
  coin,
  digitFrames,
  drawing,
  GOLD,
  type LetterLook,
  print,
  roundRect,
  solid,
} from '../../../../art/ui/index.ts';
import { motorbike } from '../../../../art/world/index.ts';
import { BIKES } from './bikes.ts';
import { bolt, passing } from './stats.ts';

// The displays of a race, in canvas pixels.

/** Place of the bike's marker on the progress bar. `share` is 0 at the start and 1 at the finish. */
const way = (share: number) => 21 + 189 * share;

export const HUD = {
  speedoPanel: drawing(153, 69, (paper) => {
    capsule(paper, [9, 11, 170, 44]);
    print(paper, 'KM/H', 124, 49, 15, '#C9D2FF');
  }),
  coinsPanel: drawing(178, 69, (paper) => {
    capsule(paper, [-30, 11, 198, 44]);
    coin(paper, [27, 33, 0.48]);
  }),
  distPanel: drawing(232, 27, (paper) => {
    capsule(paper, [6, 6, 220, 13], 0.3);
    const g = paper.at();
    g.fillStyle = '#8C93E8';
    for (let x = 16; x < 204; x += 12) g.fill(roundRect(x, 11.6, 6, 2, 1));
    for (const share of [1 / 3, 2 / 3])
      solid(paper, roundRect(-2.5, -8, 5, 16, 2), {
        at: [way(share), 12.5],
        fill: ['#FFE27A', '#FFA820'],
        inkWidth: 1.6,
        edge: 1.5,
        shadow: 0,
      });
    const flag = paper.at();
    for (let i = 0; i < 12; i++) {
      flag.fillStyle = ((i % 3) + Math.floor(i / 3)) % 2 ? '#FFFFFF' : '#1A1D42';
      flag.fillRect(way(1) - 1 + (i % 3) * 4, 6.5 + Math.floor(i / 3) * 3, 4, 3);
    }
  }),
  smallSpeedSecsIconHud: drawing(37, 38, (paper) => bolt(paper, [18, 18, 0.38])),
  smallOvertakesIconHud: drawing(37, 38, (paper) => passing(paper, [18, 18, 0.4])),
  distBar: drawing(189, 8, (paper) => solid(paper, roundRect(1, 1, 187, 6, 3), { fill: GOLD, inkWidth: 0, edge: 2 })),
} satisfies Record<string, Draw>;

export const bikeDistIcon = (): Canvas => motorbike(33, 20, { ...BIKES[0], above: 0.05, noShadow: true });

/**
 * Frames 0 to 9 are the digits. A colon, a point, an empty frame, a plus sign and a pale zero for empty places follow.
 */
export function numbers(): Draw[] {
  const cell = [41, 47] as const;
  const look = { size: 43, tall: 1.12 };
  const bright = { face: ['#FFFFFF', '#FFF8E2', '#FFE3A6'], body: ['#2A57C8', '#1B2570'] } satisfies LetterLook;
  const pale = { face: ['#7C86C4', '#6670B4'], body: ['#3C4390', '#2C3170'], edge: 0 } satisfies LetterLook;
  return [
    ...digitFrames(...cell, { signs: '0123456789:. +', ...look, ...bright }),
    ...digitFrames(...cell, { signs: '0', ...look, ...pale }),
  ];
}
