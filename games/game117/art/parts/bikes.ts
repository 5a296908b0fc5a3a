import type { Canvas } from '../../../../art/base/canvas.ts';
import { type BikeLook, buildModel, DAY, motorbikeParts, shadowGround, standing } from '../../../../art/world/index.ts';

// The nine bikes with their riders, seen from behind. The game draws the lower edge of each picture 170 pixels plus the
// value in `OFFSETS` below the canvas, and leans the bike around a point on the lower edge of the canvas.

export const BIKES: readonly (BikeLook & { name: string })[] = [
  {
    name: 'RED PEPPER',
    colour: '#f4303a',
    trim: '#1b2350',
    suit: '#f6f7fb',
    accent: '#f4303a',
    helmet: '#ffc21f',
    number: 27,
  },
  {
    name: 'BLUEBERRY',
    colour: '#1f7bff',
    trim: '#ffffff',
    suit: '#f6f7fb',
    accent: '#1f7bff',
    helmet: '#f6f7fb',
    number: 4,
    lamps: 'round',
    cases: '#1f7bff',
  },
  {
    name: 'BUMBLE',
    colour: '#ffc21f',
    trim: '#20222c',
    suit: '#2a2d3c',
    accent: '#ffc21f',
    helmet: '#2a2d3c',
    number: 11,
    lamps: 'round',
    exhaust: 'high',
  },
  {
    name: 'LEAPFROG',
    colour: '#18b368',
    trim: '#f6f7fb',
    suit: '#f6f7fb',
    accent: '#18a35c',
    helmet: '#7be04e',
    number: 63,
    lamps: 'blades',
  },
  {
    name: 'MARMALADE',
    colour: '#ff7a14',
    trim: '#1b2350',
    suit: '#23306e',
    accent: '#ff7a14',
    helmet: '#ff7a14',
    number: 8,
    exhaust: 'twin',
  },
  {
    name: 'PARCEL POST',
    colour: '#f6f7fb',
    trim: '#e4303a',
    suit: '#f6f7fb',
    accent: '#2358dc',
    helmet: '#e4303a',
    number: 46,
    exhaust: 'twin',
    lamps: 'round',
    cases: '#e4303a',
  },
  {
    name: 'ULTRAPLUM',
    colour: '#7a3fe0',
    trim: '#58d7ff',
    suit: '#2a2d3c',
    accent: '#7a3fe0',
    helmet: '#58d7ff',
    number: 72,
    exhaust: 'high',
  },
  {
    name: 'MINT WAVE',
    colour: '#12b5a6',
    trim: '#ff4f8b',
    suit: '#f6f7fb',
    accent: '#12b5a6',
    helmet: '#ff4f8b',
    number: 19,
    exhaust: 'twin',
    lamps: 'blades',
  },
  {
    name: 'MIDNIGHT',
    colour: '#23252f',
    trim: '#ffb42c',
    suit: '#23252f',
    accent: '#ffb42c',
    helmet: '#ffb42c',
    number: 1,
    exhaust: 'high',
    lamps: 'blades',
  },
];

const OFFSETS = [-10, 20, -20, -20, 0, -20, 50, 10, 20] as const;
const BELOW = 170;
/** In pixels of the picture: how far the tyres reach below the canvas, and the height of bike and rider. */
const SUNK = 40;
const TALL = 246;
const WIDE = 300;
const METRE = 108;

/** The game draws bikes enlarged by this factor, so their pictures are stored that much larger. */
const FINE = 1.5;

/** Distance from the lower edge of the canvas to the lower edge of the picture. */
const below = (bike: number) => BELOW + OFFSETS[bike]!;

export const bikeSize = (bike: number) => ({
  w: WIDE * FINE,
  h: Math.round((TALL + below(bike) - SUNK) * FINE),
});

export function bikePicture(bike: number): Canvas {
  const { w, h } = bikeSize(bike);
  const model = buildModel([...motorbikeParts(BIKES[bike]), shadowGround(2.2, 0.7)]);
  return standing(model, w, h, {
    unit: METRE * FINE,
    foot: (below(bike) - SUNK) * FINE,
    turn: -Math.PI / 2,
    above: 0.2,
    distance: 6.5,
    light: DAY,
  });
}
