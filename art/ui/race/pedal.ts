import { grow, hollow, label, type Paper, polygon, roundRect, shrink, solid, TONES } from '../index.ts';

/** The accelerator pedal: a plate with ribs, wider at the bottom. */
export function pedal(paper: Paper): void {
  const plate = grow(
    polygon([
      [30, 22],
      [92, 22],
      [102, 140],
      [20, 140],
    ]),
    12,
  );
  solid(paper, plate, {
    fill: [TONES.green.light, TONES.green.face, TONES.green.low],
    wall: TONES.green.wall,
    depth: 7,
    edge: 9,
    inkWidth: 3,
  });
  hollow(paper, shrink(plate, 11), { fill: ['#2E9A3C', '#3FB23E'], shade: '#0F5534', deep: 3, lip: '#C9FF9C' });
  for (let rib = 0; rib < 4; rib++) {
    const wide = 30 + rib * 1.8;
    solid(paper, roundRect(61 - wide, 32 + rib * 18, 2 * wide, 10, 5), {
      fill: ['#FFFFFF', '#F3FFE4', '#CDEFC0'],
      inkWidth: 0,
      depth: 2.4,
      wall: '#1C7A3C',
      edge: 4,
      shadow: 0,
    });
  }
  label(paper, 'GAS', 61, 124, { size: 29 });
}
